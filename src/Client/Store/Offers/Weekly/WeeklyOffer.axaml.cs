/*
 * Shows up to three packs, made anew on each Initialize, and a key for the tutorial video that is
 * visible only when its address is set.
 */
namespace Vell.Client;

/// <summary>Packs that are bought once and pay their chips day by day.</summary>
public sealed partial class WeeklyOffer : DynamicPartialOffer
{
    const int MostPackets = 3;

    public WeeklyOffer()
    {
        InitializeComponent();
        hideDSOChip = false;
        Tutorial.IsVisible = Values.EndPoints?.WeeklyTutorialVideo.Length > 0;
        Tutorial.Click += (_, _) => OpenTutorial();
    }

    public override void Initialize(DynamicOfferResponse response, OfferScheduleResult offerScheduleResult, bool purchaseSuccess)
    {
        Stage.Dress(offerScheduleResult);
        Packets.DestroyChildren();
        for (var index = 0; index < MostPackets; index++)
        {
            // A place without goods is left out, yet the grade still goes by place, from 3 to 5;
            // WeeklyPacket takes 3 off again for its colour.
            if (OfferGoods.At(response, index) is { } goods) Packets.Add(new WeeklyPacket(goods, response, offerScheduleResult, grade: 3 + index));
        }
    }

    static void OpenTutorial() => Viewers.TutorialVideo.Show(Values.EndPoints!.WeeklyTutorialVideo);
}
