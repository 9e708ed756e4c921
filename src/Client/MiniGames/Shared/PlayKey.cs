namespace Vell.Client;

/// <summary>Starts a game for the chosen stake, or leads to the store while the balance does not cover it.</summary>
public sealed class PlayKey : Button
{
    StakeChoice? _choice;
    string _caption = "";

    protected override Type StyleKeyOverride => typeof(Button);

    public void Bind(StakeChoice choice, string captionKey, Action play)
    {
        _choice = choice;
        _caption = captionKey;
        Click += (_, _) => (choice.IsCovered ? play : choice.OpenStore)();
        Refresh();
    }

    public void Refresh()
    {
        if (_choice is null) return;
        Classes.Set("gold", _choice.IsCovered);
        Classes.Set("go", !_choice.IsCovered);
        Content = Localization.Text(_choice.IsCovered ? _caption : _choice.IsGold ? "General/BuyGold" : "General/BuyChips");
    }
}
