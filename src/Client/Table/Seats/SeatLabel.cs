namespace Vell.Client;

/// <summary>The word under a seat: its last action, the name of its open hand, or that it has won.</summary>
public sealed class SeatLabel : Border
{
    const double PassingSeconds = 2.5;

    readonly RichText _text = new() { Classes = { "centred" } };
    bool _namesHand;
    ActionType? _action;

    public SeatLabel() => (Child, IsVisible) = (_text, false);

    public string? Text => IsVisible ? _text.Text : null;

    /// <summary>A fold and an all-in stay for the rest of the hand; other actions pass.</summary>
    public void ShowAction(ActionType action)
    {
        if (ActionLook.Of(action) is not { Word: { } word } look) return;
        var showing = Show(word, look.Brush, namesHand: false);
        _action = action;
        if (action is not (ActionType.Fold or ActionType.Allin)) showing.Wait(PassingSeconds).Append(this.ScaleTo(0, 0.15)).Call(Hide);
    }

    public void ShowHand(string name, double delay = 0)
    {
        if (name != Text) Show(name, Palette.Brush("Glass"), namesHand: true).Delay(delay);
    }

    public void ShowWinner() => Show(_namesHand ? _text.Text : Localization.Text("Seat/Winner"), Palette.Brush("ActionWin"), _namesHand);

    public void Translate()
    {
        if (_action is { } action) _text.Text = ActionLook.Of(action)!.Word;
    }

    public void Hide()
    {
        this.KillTweens();
        IsVisible = _namesHand = false;
    }

    Sequence Show(string? text, IBrush ground, bool namesHand)
    {
        this.KillTweens();
        _text.Text = text;
        Background = ground;
        _namesHand = namesHand;
        IsVisible = true;
        this.Scale = 0;
        _action = null;
        Classes.Set("hand", namesHand);
        return this.Sequence().Append(this.ScaleTo(1, 0.25).Ease(Ease.OutBack));
    }
}
