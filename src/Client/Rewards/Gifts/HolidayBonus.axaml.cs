namespace Vell.Client;

/// <summary>Chips that were given, written large over the whole screen for a moment.</summary>
public sealed partial class HolidayBonus : View
{
    public HolidayBonus() => InitializeComponent();

    /// <param name="stay">Seconds from the start until it leaves.</param>
    public static void Set(long bonus, double stay = 3.5)
    {
        if ((GameWindow.Current?.Scene ?? GameWindow.Current?.Root) is { } layer) layer.Add(new HolidayBonus()).Play(bonus, stay);
    }

    void Play(long bonus, double stay)
    {
        Amount.Amount = bonus;
        RewardChip.Scale = 0;
        this.Sequence()
            .Insert(0, Veil.FadeTo(1, 0.2))
            .Call(0.2, () => RewardParticle.Add(ParticlePresets.Fountain(CollectItemAnimate.Pref_Chips)).PlayOnce())
            .Insert(0.2, RewardChip.ScaleTo(1, 0.5).Ease(Ease.OutElastic))
            .Insert(stay, RewardChip.FadeTo(0, 0.5)).Join(RewardChip.MoveYTo(-50, 0.5)).Join(Veil.FadeTo(0, 0.3))
            .OnComplete(this.Destroy);
    }
}
