namespace Vell.Client;

/// <summary>Chips with their amount, on a bet spot or in flight. One flight runs at a time.</summary>
public sealed class TrioBet : Anchored
{
    /// <summary>Chips as small as this are part of a heap, and lie there without their amount.</summary>
    public const double HeapScale = 0.5;

    /// <summary>Below this an amount cannot be read, so it does not shrink with its chips.</summary>
    const double SmallestScale = 0.8;

    const double Flight = 0.3, Drop = 0.1;

    static readonly Point Lift = new(0, 20);

    readonly ChipStack _chips = new() { Width = 78, Height = 62, MayLag = true };
    readonly TextBlock _amount = new() { Classes = { "number", "centred" }, FontSize = 23, Margin = new(0, -8) };
    readonly TextBlock _ratio = new() { Classes = { "number", "centred" }, FontSize = 26, Margin = new(0, -8) };
    readonly Border _amountPill, _ratioPill;

    public TrioBet()
    {
        this.Add(_chips, new Point(0, 22));
        _amountPill = this.Add(new Border { Classes = { "pill", "stake" }, Child = _amount }, new Point(0, -14));
        _ratioPill = this.Add(new Border { Classes = { "pill", "precious" }, Height = 40, Padding = new(12, 0), Child = _ratio });
        Hide();
    }

    /// <summary>The seat and spot whose total it holds; none while it is free, or on its way to another stack or off the table.</summary>
    public (int SitNo, int BetIndex)? Spot { get; set; }

    /// <summary>Includes the chips that are still flying to it.</summary>
    public long Amount { get; set; }

    /// <summary>All its chips were staked by the house.</summary>
    public bool IsGranted { get; set; }

    public bool IsFree => !IsVisible;
    public string? AmountText => _amount.Text;
    public string? AmountRatio => _ratioPill.IsVisible ? _ratio.Text : null;

    public TrioBet Show(long amount, Point place, double scale, bool isGranted = false)
    {
        Amount = amount;
        IsGranted = isGranted;
        this.Position = place;
        this.Scale = scale;
        Opacity = 1;
        IsVisible = true;
        this.BringToFront();
        ShowAmount();
        return this;
    }

    public void ShowAmount()
    {
        (_chips.Amount, _amount.Text) = (Amount, IsGranted ? Localization.Text("BlackJack/Free") : Amount.ToChipKMB("0.#"));
        _amount.Classes.Set("gain", IsGranted);
    }

    public void ShowRatio(long paid, long staked)
    {
        if (!_amountPill.IsVisible) return;
        var isReturned = paid == PayoutTimeline.Returned;
        _ratio.Text = isReturned ? "0" : FormattableString.Invariant($"x{(double)paid / (staked > 0 ? staked : paid):0.#}");
        _ratio.Classes.Set("gain", !isReturned);
        _ratioPill.KillTweens();
        (_ratioPill.IsVisible, _ratioPill.Opacity, _ratioPill.Y) = (true, 0, 0);
        _ratioPill.Sequence().Append(_ratioPill.FadeTo(1, 0.2)).Join(_ratioPill.MoveYTo(75, 0.2))
            .Insert(2, _ratioPill.FadeTo(0, 0.3)).Call(() => _ratioPill.IsVisible = false);
    }

    /// <summary>Flies to just above a spot and drops onto it.</summary>
    public Sequence Land(Point place, double scale)
    {
        _amountPill.IsVisible = scale > HeapScale;
        _amountPill.Scale = _ratioPill.Scale = Math.Max(1, SmallestScale / scale);
        return Begin().Append(this.MoveTo(place + Lift, Flight)).Join(this.ScaleTo(scale, 0.05)).Append(this.MoveTo(place, Drop));
    }

    public void Lay((Point Place, double Scale) spot) => Land(spot.Place, spot.Scale).Complete();

    /// <summary>Sinks into a seat.</summary>
    public void WinBet(Point seat) => Leave()
        .Append(this.MoveTo(seat + new Point(0, -30), Flight)).Call(() => Audio.PlayOneShot(Audio._audio.BetPlayerWinSound))
        .Append(this.MoveTo(seat + new Point(0, -90), Drop)).Join(this.ScaleTo(0.2, 0.2))
        .Insert(Flight + Drop, this.FadeTo(0, 0.2));

    /// <summary>Goes into the dealer's tray.</summary>
    public void Fold() => Leave()
        .Append(this.MoveTo(TablePlaces.Tray, Flight)).Join(this.ScaleTo(0.5, Flight))
        .Insert(Flight - Drop, this.FadeTo(0, Drop)).Call(() => Audio.PlayOneShot(Audio._audio.BetPlayerFoldSound));

    /// <summary>Makes room for newer chips.</summary>
    public void Free() => Leave().Append(this.FadeTo(0, 0.2));

    public void Hide()
    {
        this.KillTweens();
        _ratioPill.KillTweens();
        Spot = null;
        Amount = 0;
        IsVisible = _ratioPill.IsVisible = false;
    }

    Sequence Begin()
    {
        this.CompleteTweens();
        this.BringToFront();
        return this.Sequence();
    }

    Sequence Leave()
    {
        Spot = null;
        return Begin().OnComplete(Hide);
    }
}
