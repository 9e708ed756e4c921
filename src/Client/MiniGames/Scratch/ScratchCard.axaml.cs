using Avalonia.Input;

namespace Vell.Client;

/// <summary>One scratch card. It has won when three of its cells have shown the reward.</summary>
public sealed partial class ScratchCard : UserControl
{
    const int Match = 3;

    readonly ScratchResult _result;
    readonly ScratchItem[] _items;
    int _shown, _showRewardCount;

    public ScratchCard(MiniGameMode mode, ScratchResult result)
    {
        InitializeComponent();
        _result = result;
        CardBackground.Colour = Metal.Of(mode.PayType).Colour;
        Emblem.Of = Metal.Of(mode.PayType).Picture;
        JackpotTxt.Amount = mode.Jackpot;
        _items = [.. (result.Values ?? []).Select(amount => ScratchArea.Add(new ScratchItem(amount, ItemShow)))];
    }

    /// <summary>With whether it has won.</summary>
    public event Action<bool>? Finished;

    /// <summary>It has been chosen and lies still.</summary>
    public void Begin()
    {
        Scaled.SetAsBitmap(this, false);
        scratchChooser.IsVisible = false;
        ScratchArea.IsHitTestVisible = true;
    }

    /// <summary>Uncovers the cells on the way of a pressed pointer.</summary>
    public void Scratch(PointerEventArgs stroke)
    {
        if (!stroke.Properties.IsLeftButtonPressed || !ScratchArea.IsHitTestVisible) return;
        foreach (var point in stroke.GetIntermediatePoints(ScratchArea))
            Array.Find(_items, item => item.Bounds.Contains(point.Position))?.ShowAmount();
    }

    public void ScratchAll()
    {
        foreach (var (order, item) in _items.Where(item => item.IsCovered).Index()) this.After(0.15 * order, item.ShowAmount);
    }

    void ItemShow(long value)
    {
        if (_showRewardCount == Match) return;
        if (value == _result.Reward && ++_showRewardCount == Match)
        {
            foreach (var item in _items) item.WinAmount(_result.Reward);
            Finish(hasWon: true);
        }
        else if (++_shown == _items.Length) Finish(hasWon: false);
    }

    /// <summary>The strip of foil that may be left is only for luck.</summary>
    void Finish(bool hasWon)
    {
        Foil.FadeOut(0.3);
        Finished?.Invoke(hasWon);
    }
}
