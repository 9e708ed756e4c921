/*
 * Checks that the pictures which the client looks up by number, name or server item are really
 * there, and what odd input leads to. The lookups write into a SpriteView, so Shown hands them a
 * fresh one that already has a source, and NameOf reduces the outcome to a name or null. A lookup
 * that quietly did nothing therefore differs from one that cleared the view.
 */
namespace Vell.Client.Tests;

public sealed class ArtTests : CoreTest
{
    /// <summary>
    /// Each row holds a lookup with its first and last index, both included. Flags take two indices
    /// per country, the even one for the shield, so 252 countries end at 503.
    /// </summary>
    [AvaloniaFact]
    public void Every_lookup_has_a_picture_over_its_whole_range()
    {
        (Action<SpriteView, int> Show, int From, int To)[] lookups =
        [
            (Use.ToVipCard, 0, 7), (Use.ToVipBanner, 0, 7), (Use.ToVipCardGem, 0, 6), (Use.ToRing, 0, 4), (Use.ToAchievementFrame, -1, 5),
            (Use.ToChallengeIcon, 0, (int)Enum.GetValues<ChallengeTargetType>().Max()), (Use.ToSideProductIcon, 0, 6 + (int)Enum.GetValues<BoostType>().Max()),
            ((view, i) => Use.ToLeagueObj(view, i), -1, 29), ((view, i) => Use.ToLeagueObj(view, i, main: true), 0, 5),
            ((view, i) => Use.ToLeagueObj(view, i, panel: true), 0, 5), ((view, i) => Use.ToAchievement(view, $"achievement_{i}"), 0, 29),
            ((view, i) => Use.ToModeMiniButton(view, Enum.GetValues<PokerMode>()[i]), 0, Enum.GetValues<PokerMode>().Length - 1),
            ((view, i) => Use.ToFlag(view, General.CountryNames.Keys.ElementAt(i / 2), isShield: i % 2 == 0), 0, 252 * 2 - 1),
            ((view, i) => Use.Download(view, $"avatar_{i}"), 1, 60),
        ];
        // The query gathers the misses of all rows, so one failure lists them together with their
        // index. The + 1 keeps the last index in: -1 to 5 makes seven lookups.
        Assert.Empty(from lookup in lookups
                     from i in Enumerable.Range(lookup.From, lookup.To - lookup.From + 1)
                     let view = Shown(view => lookup.Show(view, i))
                     where view.Image is not Sprite
                     select $"{view.Sprite} ({i})");
    }

    [AvaloniaFact]
    public void Every_gift_and_item_that_the_server_offers_has_a_picture()
    {
        var offered = new Server.Catalogues();
        (Values.Emojis, Values.Items) = (offered.Emojis, offered.Items);
        // The lookups by id go through Values, which is why the server's catalogues are put there
        // first.
        Assert.All(offered.Emojis, gift => Assert.NotNull(NameOf(view => Use.ToRoomGiftSprite(view, (RoomGiftType)gift.Type, gift.Id))));
        Assert.All(offered.Items, item => Assert.NotNull(NameOf(view => Use.ToItemTypeImg(view, item.Id))));
    }

    [AvaloniaFact]
    public void Odd_names_find_their_pictures_and_unknown_ones_clear_the_view()
    {
        Values.Emojis = [new() { Id = 4, Name = "Rose" }];
        Assert.Equal("tr", NameOf(view => Use.ToFlag(view, "TR")));
        // Lowercasing IT by Turkish rules gives a dotless ı, and the flag must be found all the
        // same.
        Assert.Equal("it", NameOf(view => Use.ToFlag(view, "ıt")));
        Assert.Equal("--", NameOf(view => Use.ToFlag(view, null)));
        Assert.Equal("Rose", NameOf(view => Use.ToRoomGiftSprite(view, RoomGiftType.Special, 4)));
        // The picture named after the id wins over the name that is passed along.
        Assert.Equal("1001", NameOf(view => Use.ToRoomGiftSprite(view, RoomGiftType.Event, 1001, "Rose")));
        // Id 5 is not among the emojis, so the view loses the picture it started with.
        Assert.Null(NameOf(view => Use.ToRoomGiftSprite(view, RoomGiftType.Food, 5)));
        Assert.Null(NameOf(view => Use.ToRing(view, 7)));
        Assert.Equal("Xhd", ((Sprite)Use.ToCard("Xd")!).Name);
        // An unknown country code gives a dash, while the dash itself and a ring number out of
        // range give Unknown.
        Assert.Equal(["Turkey", "-", "Unknown", "Unknown"], [Use.ToCountryName("tr"), Use.ToCountryName("zz"), Use.ToCountryName("-"), Use.ToRingName(5)]);
    }

    [AvaloniaFact]
    public void A_bundle_serves_the_last_request_of_each_target_once_it_is_loaded()
    {
        var gifts = General.RoomGift!;
        // The bundle has no atlas yet, so the requests that follow have to wait.
        var bundle = new ABObject { DefaultSprite = gifts["Beer"] };
        var (first, second) = (new SpriteView(), new SpriteView());
        bundle.RequestSprite("Wine", first);
        // Replaces the wait for Wine, as a target keeps only its last wish.
        bundle.RequestSprite("Rose", first);
        // The index is one past the last sprite, so this view ends up with the default, Beer.
        bundle.RequestSprite(gifts.Sprites.Count, second);
        Assert.Null(first.Image);

        bundle.AssetBundle = gifts;
        // Serves the waiting requests, and so must come after the atlas is set.
        bundle.DoDictionary();
        Assert.Equal((gifts["Rose"], gifts["Beer"]), (first.Image, second.Image));
        Assert.Single(Reports);
    }

    static SpriteView Shown(Action<SpriteView> show)
    {
        var view = new SpriteView { Source = Sprites.Find("gold") };
        show(view);
        return view;
    }

    static string? NameOf(Action<SpriteView> show) => Shown(show).Image is { } image ? ((Sprite)image).Name : null;
}
