using System.ComponentModel;
using Avalonia.Data;

namespace Vell.Client;

/// <summary>A translation for any property in markup, which follows the language: <c>Content="{Text General/Ok}"</c>.</summary>
public sealed class TextExtension(string key) : INotifyPropertyChanged
{
    static readonly Dictionary<string, TextExtension> Shared = [];

    static TextExtension() => Localization.OnLocalizationChanged += () =>
    {
        foreach (var text in Shared.Values.ToArray()) text.PropertyChanged?.Invoke(text, new(nameof(Value)));
    };

    public event PropertyChangedEventHandler? PropertyChanged;

    public string Value => Localization.Text(key);

    /// <summary>Bindings listen weakly, so one source a key is kept for the whole run.</summary>
    public BindingBase ProvideValue()
    {
        Shared.TryAdd(key, this);
        return CompiledBinding.Create((TextExtension text) => text.Value, Shared[key]);
    }
}
