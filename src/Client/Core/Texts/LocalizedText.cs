namespace Vell.Client;

/// <summary>A text that shows the translation of its key and follows the language and, when asked, the tokens.</summary>
public class LocalizedText : RichText
{
    (string Name, object? Value)[] _tokens = [];

    public string? TranslationName
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            UpdateLocalization();
        }
    }

    public string? FallbackText { get; set; }
    public Style Casing { get; set; }
    public bool UpdateOnTokenChange { get; set; }

    /// <summary>Gives this text its own values for its tokens: <c>Count.With(("count", 3))</c>.</summary>
    public void With(params (string Name, object? Value)[] tokens)
    {
        _tokens = tokens;
        UpdateLocalization();
    }

    public void UpdateLocalization() => Text = Localization.Text(TranslationName, FallbackText, Casing, _tokens);

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        Localization.OnLocalizationChanged += UpdateLocalization;
        if (UpdateOnTokenChange) Localization.OnTokenChanged += UpdateLocalization;
        UpdateLocalization();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        Localization.OnLocalizationChanged -= UpdateLocalization;
        Localization.OnTokenChanged -= UpdateLocalization;
    }
}
