namespace Vell.Client;

/// <summary>The bubble of one of the <see cref="TableHints"/>.</summary>
public sealed partial class TableHint : View
{
    public TableHint(string feature)
    {
        InitializeComponent();
        Words.TranslationName = $"Tutorial/Hint/{feature}";
    }
}
