namespace Vell.Rules;

/// <summary>A message that the server shows at start-up. Without a close button it ends the start.</summary>
public sealed class ConfigAlert
{
    public string? Message { get; set; }
    public string? MessageCode { get; set; }
    public bool IsShowMessage { get; set; }
    public bool IsShowCloseButton { get; set; }
    public VellMessageType MessageType { get; set; }
    public Dictionary<string, string> LangMessages { get; set; } = [];
}
