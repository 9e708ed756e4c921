using Avalonia.Metadata;

// Markup uses our controls without a prefix.
[assembly: XmlnsDefinition("https://github.com/avaloniaui", "Vell.Client")]
