using System.ComponentModel;
using Avalonia.Data;
using Avalonia.Data.Core;
using Avalonia.Markup.Xaml.MarkupExtensions.CompiledBindings;

namespace Vell.Client;

/// <summary>A translation for any property in markup, which follows the language: <c>Content="{Text General/Ok}"</c>.</summary>
public sealed class TextExtension(string key) : INotifyPropertyChanged
{
    static readonly Dictionary<string, TextExtension> Shared = [];

    /// <summary>Made once: a screen has dozens of texts, and a path from a lambda expression takes long.</summary>
    static readonly CompiledBindingPath ToValue = new CompiledBindingPathBuilder()
        .Property(new ClrPropertyInfo(nameof(Value), text => ((TextExtension)text).Value, null, typeof(string)),
            PropertyInfoAccessorFactory.CreateInpcPropertyAccessor)
        .Build();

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
        return new CompiledBinding(ToValue) { Source = Shared[key] };
    }
}
