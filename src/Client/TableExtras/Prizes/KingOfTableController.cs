/*
 * Shows the king's badge with crown, throne caption, winning amount to beat, level and jackpot.
 * RoomPrizes feeds it: KingOfTheTable takes a whole new state, SetJackpot only a grown jackpot. A
 * new state is compared with the stored one before replacing it, since the crown's starting place
 * and the arrow's direction come from the old values. The figures are then either written at once
 * or handed to Animate, whose timeline is kept so that the next state can finish it first.
 */
using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The king modes: who wears the crown, the win that takes it from him, how far he is, and the jackpot at the end of his way.</summary>
public sealed class KingOfTableController : Panel
{
    const int TopLevel = 4;
    const double CountSeconds = 0.5, BeatSeconds = 1.5, LightSeconds = 1;

    readonly Room _room;
    readonly PrizeBadge _badge = new();
    readonly LocalizedText _throne = new() { Classes = { "caption" }, MinFontSize = 14, VerticalAlignment = VerticalAlignment.Center };
    readonly AmountText _beat = new() { FontSize = 22, MaxWidth = 84, Margin = new(6, 0), VerticalAlignment = VerticalAlignment.Center };
    readonly Icon _arrow = new() { Of = "caret-up-bold", Width = 20, Height = 20, Opacity = 0 };
    readonly TextBlock _level = new() { Classes = { "number", "centred" }, FontSize = 22, [DockPanel.DockProperty] = Dock.Right };
    Tween? _timeline;

    public KingOfTableController(Room room)
    {
        _room = room;
        IsVisible = IsHitTestVisible = false;
        _badge.Emblem.Of = "👑";
        _badge.Caption.TranslationName = "Room/King/Jackpot";
        _badge.Foot.Child = new DockPanel { Height = 36, Margin = new(6, 0, 2, 0), LastChildFill = false, Children = { _level, _throne, _beat, _arrow } };
        Children.Add(_badge);
    }

    /// <summary>-1 while the throne is free.</summary>
    public int SitNo { get; private set; } = -1;

    public long Beat { get; private set; }
    public long Level { get; private set; }
    public long Jackpot { get; private set; }

    /// <summary>
    /// Read at the moment of use, so the timeline's callback shows the Level stored when it runs,
    /// such as "2/4".
    /// </summary>
    string LevelText => $"{Level}/{TopLevel}";

    /// <param name="state">As in <see cref="TableState.KingOfTable"/>; without one no crown is played for.</param>
    public void KingOfTheTable(long[]? state, bool isAnimate)
    {
        // Must come before Level changes: the running timeline writes LevelText in a callback and
        // would otherwise show the new level ahead of its own light.
        _timeline?.Complete();
        // A null or shorter state only hides the badge; SitNo, Beat, Level and Jackpot keep their
        // last values.
        IsVisible = state is { Length: >= 4 };
        if (state is not [var king, var beat, var level, var jackpot, ..]) return;
        if (state is [_, _, _, _, 1, ..])
        {
            // A 1 in the fifth place means the jackpot was won. The win is shown only if the seat
            // exists and is occupied, and it needs the amount before it is zeroed below.
            if (isAnimate && _room.Sits.ElementAtOrDefault((int)king) is { Player: { } winner } sit)
            {
                sit.UnFold();
                HoldemJackpotWon.Show(_room, [sit.SitNo], jackpot, winner);
            }
            // After a win the throne is free again, whether or not the win was shown.
            king = -1;
            beat = 0;
            level = 0;
            jackpot = 0;
        }

        // Taken before SitNo and Beat are overwritten. The crown starts from the old king's seat,
        // or from the badge's emblem if the throne was free, as -1 finds no seat. Beat going from
        // 200 to 500 is a rise; an equal amount is not.
        var (crown, isRise) = ((_room.Sits.ElementAtOrDefault(SitNo)?.Crown ?? _badge.Emblem).WorldPosition, beat > Beat);
        SitNo = (int)king;
        Beat = beat;
        Level = level;
        Jackpot = jackpot;
        // Goes through all seats, so the old king's is cleared in the same pass that marks the new
        // one.
        foreach (var sit in _room.Sits) sit.SetKing(sit.SitNo == king, isAnimate ? crown : null);
        (_throne.TranslationName, _beat.IsVisible) = (king < 0 ? "Room/King/None" : "Room/King/Beat", king >= 0);
        if (isAnimate) Animate(isRise);
        else (_beat.Amount, _badge.Chips.Amount, _level.Text) = (beat, jackpot, LevelText);
    }

    /// <summary>The count waits for the antes that fly in, and the badge glints while their hand is played.</summary>
    public void SetJackpot(long jackpot)
    {
        // Jackpot takes the new value at once while the shown amount lags behind, so a sum built
        // on the property never uses a half-counted figure.
        _badge.Chips.CountTo(Jackpot = jackpot, CountSeconds).Delay(1);
        var plate = ((Control)_badge.Content!).Bounds;
        _room.Passing.Add(new RoyalLightAnim { Width = plate.Width, Height = plate.Height, Opacity = 0.4 }, _badge.WorldPosition);
    }

    void Animate(bool isRise)
    {
        _beat.CountTo(Beat, BeatSeconds);
        _badge.Chips.CountTo(Jackpot, CountSeconds);
        if (_room.Sits.ElementAtOrDefault(SitNo) is not { } king)
        {
            // Without a king there is no seat for a light to start from, so the level is written
            // directly.
            _level.Text = LevelText;
            return;
        }
        (_arrow.Angle, _arrow.Foreground) = (isRise ? 0 : 180, Palette.Brush(isRise ? "InkGain" : "InkLoss"));
        var light = _room.Passing.Add(ParticlePresets.Sparkles(60, 60), king.Position);
        light.Rate = 40;
        // The light travels for 1 second while the arrow fades in, and the level changes as it
        // arrives. The arrow starts to fade at 2 seconds, and the light is destroyed at the end.
        _timeline = this.Sequence()
            .Append(light.MoveTo(_level, LightSeconds).Ease(Ease.InOutSine)).Join(_arrow.FadeTo(1, 0.3))
            .Call(() =>
            {
                _level.Text = LevelText;
                light.Emit(8);
                light.Stop();
            })
            .Insert(2, _arrow.FadeTo(0, 0.3))
            .OnEnd(light.Destroy);
    }
}
