namespace Vell.Client;

/// <summary>What gold can be spent on. It lies over the packs of gold while no offer does.</summary>
public sealed partial class GoldUses : UserControl
{
    static readonly (string Picture, string NameKey)[] Known =
    [
        ("⭐", "Bingo/Title"), ("🕹️", "Lobby/VideoPoker"), ("🍀", "Minigames/Lucky/Name"), ("🎟️", "Minigames/Scratch/Name"), ("💰", "Rewards/Tab/CashBank"),
    ];

    public GoldUses()
    {
        InitializeComponent();
        foreach (var (picture, nameKey) in Known)
        {
            Uses.Add(new StackPanel
            {
                Spacing = 4,
                Children =
                {
                    new Picture { Of = picture, Width = 104, Height = 104 },
                    new LocalizedText { Classes = { "number", "centred" }, TranslationName = nameKey },
                },
            });
        }
    }
}
