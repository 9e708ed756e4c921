using System.Text.Json;

namespace Vell.Rules;

/// <summary>The settings, account, player and mini-game records that travel alone; those inside them follow by themselves.</summary>
[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(JsonElement))]
[JsonSerializable(typeof(BuildSettings))]
[JsonSerializable(typeof(ErrorInfo))]
sealed partial class RecordsContext : JsonSerializerContext;
