using Avalonia.Layout;

namespace Vell.Client;

/// <summary>A text that goes to the clipboard when it is pressed.</summary>
public sealed class CopyKey : Button
{
    readonly RichText _label = new() { Classes = { "caption" }, TextTrimming = TextTrimming.CharacterEllipsis, VerticalAlignment = VerticalAlignment.Center };
    readonly Icon _sign = new() { Of = "copy", Width = 24, Height = 24, Margin = new(8, 0, 0, 0), [DockPanel.DockProperty] = Dock.Right };

    public CopyKey()
    {
        Classes.AddRange(["bare", "silent"]);
        (Lines, Content) = (1, new DockPanel { Children = { _sign, _label } });
    }

    /// <summary>What is copied.</summary>
    public string Text { get; private set; } = "";

    public int Lines { get => _label.MaxLines; set => (_label.MaxLines, _label.TextWrapping) = (value, value > 1 ? TextWrapping.Wrap : TextWrapping.NoWrap); }

    protected override Type StyleKeyOverride => typeof(Button);

    /// <param name="markup">What stands for the text, where it is not shown as it is.</param>
    public void Show(string? text, string? markup = null)
    {
        (Text, _label.Text) = (text ?? "", markup ?? Markup.Literal(string.IsNullOrEmpty(text) ? "-" : text));
        _sign.IsVisible = IsHitTestVisible = Focusable = Text != "";
    }

    protected override void OnClick()
    {
        base.OnClick();
        CopyToClipboard.Copy(Text);
        Audio.PlayOneShot(Audio.Clip("bell"));
        Toast.Tell("📋", "General/Copied");
    }
}
