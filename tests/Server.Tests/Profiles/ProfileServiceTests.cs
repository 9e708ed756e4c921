/*
 * Checks achievements, names, pictures and lists of winners through the server's HTTP addresses,
 * as a guest who is signed in. Most tests try the refused requests first and the accepted one
 * afterwards, so that an unchanged balance shows that a refusal costs nothing. The values in
 * player.Me serve as the balance before, while Profile and Gold read the balance after. Prices and
 * rewards come from the world's settings, not from numbers in the tests.
 */
using System.Net;

namespace Vell.Server.Tests;

public class ProfileServiceTests : ServerTest
{
    [Fact]
    public async Task An_achievement_and_its_case_pay_once_and_only_when_they_are_reached()
    {
        var player = await Player();
        var rewards = World.Settings.Config.Rewards;
        // Nine of the first ten achievements are reached, 0 to 8. Number 9 is still open, so it
        // and the case of the first ten are refused, as are indexes outside the 30 achievements
        // and the three cases.
        Server.Command("achieve 0 8");
        foreach (var path in (string[])["Claim/9", "Claim/-1", "Claim/30", "ClaimCase/0", "ClaimCase/-1", "ClaimCase/3"])
            Assert.Equal(-1, await player.Ask<long>($"/achievement/{path}"));
        Assert.False(await player.Ask<bool>($"/user/SetProfileItem/{(int)Trophy.Clover}"));

        Server.Command("achieve 9");
        Assert.Equal(10, (await player.Ask<BonusStateResponse>("/bonus/State")).CollectableAchievement);
        // A claim answers with its own index and a case with the chips it pays. Both answer -1
        // when refused.
        Assert.Equal(4, await player.Ask<int>("/achievement/Claim/4"));
        // The case asks only that its ten achievements are reached. Nine of them are still
        // unclaimed here.
        Assert.Equal(rewards.AchievementCase[0], await player.Ask<long>("/achievement/ClaimCase/0"));
        Assert.Equal(-1, await player.Ask<int>("/achievement/Claim/4"));
        Assert.Equal(-1, await player.Ask<long>("/achievement/ClaimCase/0"));

        Assert.Equal(player.Me.Chip + rewards.Achievement[4] + rewards.AchievementCase[0], (await Profile(player)).Chip);
        Assert.Equal([[10, 10], [10, 0], [10, 0]], (await Profile(player)).Achievements);
        // The same trophy was refused before the tenth achievement, so reaching it is what unlocks
        // the item.
        Assert.True(await player.Ask<bool>($"/user/SetProfileItem/{(int)Trophy.Clover}"));
        Assert.False(await player.Ask<bool>($"/user/SetProfileItem/{ProfileRules.FirstRingItem}"));
    }

    [Fact]
    public async Task A_name_is_paid_for_only_when_it_is_sound_and_free()
    {
        var player = await Player();
        // In order: too short, too long, markup, a double space, an invisible character that turns
        // the direction of writing, digits alone, and the name of a bot in capitals, which shows
        // that case does not make a name free.
        string[] refused = ["Al", new('a', 21), "<b>Big</b>", "Two  Gaps", "Turn\u202Eme", "1234", World.Accounts.Bots[1].Info.Username.ToUpperInvariant()];
        foreach (var name in refused) Assert.False(await player.Ask<bool>($"/user/NameUpdate/{Uri.EscapeDataString(name)}"), name);
        Assert.Equal(player.Me.Gold, Gold(player));

        // Letters of other scripts are welcome, even mixed in one name.
        Assert.True(await player.Ask<bool>($"/user/NameUpdate/{Uri.EscapeDataString("ليلى Işık")}"));
        Assert.Equal("ليلى Işık", (await player.Expect<PlayerUpdatePublicValues>("UpdatePublicValues")).Username);
        Assert.Equal(player.Me.Gold - World.Settings.Config.Limits.NameUpdateGoldAmount, Gold(player));
    }

    [Fact]
    public async Task An_upload_is_checked_and_free_only_for_a_random_picture()
    {
        var player = await Player();
        var random = await Fetch(player, "/random/500/500?r=abc");
        var own = Png.Read(random)!;
        // One flipped bit in the last byte of the pixels makes this another picture, which is no
        // longer free.
        own[^1] ^= 1;
        byte[] wider = [.. random];
        // Byte 19 of a PNG file is the lowest byte of its width. For 500 it is 244, so the header
        // now claims 501 and no longer fits the pixel data.
        wider[19]++;

        (bool IsFree, byte[] File)[] refused = [(false, "no picture"u8.ToArray()), (false, random[..^2000]), (false, wider), (true, Png.Write(own))];
        foreach (var (isFree, file) in refused) Assert.Equal(HttpStatusCode.BadRequest, await Upload(player, isFree, file));
        Assert.Equal(HttpStatusCode.OK, await Upload(player, isFree: true, random));
        Assert.Equal(player.Me.Gold, Gold(player));

        // The tail after the picture is accepted but not kept: the fetch below returns exactly the
        // bytes of the re-encoded pixels.
        Assert.Equal(HttpStatusCode.OK, await Upload(player, isFree: false, [.. Png.Write(own), .. "a hidden tail"u8]));
        Assert.Equal(player.Me.Gold - World.Settings.Config.Limits.PictureUploadGoldAmount, Gold(player));
        Assert.Equal(Png.Write(own), await Fetch(player, (await Profile(player)).Picture));
    }

    [Fact]
    public async Task A_winner_at_a_table_is_in_his_own_list_too_and_every_filter_holds()
    {
        var player = await Player();
        var minBuy = World.Tables.LobbyItems.Find(game => game.Mode == PokerMode.Trio)!.Stakes[0].Stake[2];
        foreach (var choice in WinnerFilter.Of(PokerMode.Trio))
        {
            var wins = await player.Ask<List<SpecialWinner>>($"/bonus/SpecialWinners/Trio?{choice.Query(minBuy)}");
            Assert.All(wins, win => Assert.Equal((PokerMode.Trio, minBuy), (win.Mode, win.MinBuy)));
            // A jackpot choice admits jackpots only. Otherwise a HandId of -1 stands for every
            // hand, and another value must match exactly.
            Assert.All(wins, win => Assert.True(choice.isJackpot ? win.IsJackpot : choice.HandId == -1 || win.HandId == choice.HandId));
            // OrderByDescending keeps the order of equal times, so the comparison fails only where
            // an older win stands before a newer one.
            Assert.Equal(wins.OrderByDescending(win => win.Time), wins);
        }
        var newest = (await player.Ask<List<SpecialWinner>>($"/bonus/SpecialWinners/Turbo?minBuyIn={minBuy}"))[0];
        // The win was asked for under Turbo but is looked up under Holdem, as both share one list
        // in the profile.
        Assert.Contains(newest, await player.Ask<List<SpecialWinner>>($"/bonus/ProfileSpecialWinners/{newest.UserId}/Holdem?"));
        Assert.Equal(HttpStatusCode.BadRequest, await player.StatusOf("/bonus/SpecialWinners/Trio?handId=x"));
    }

    static Task<PlayerProfile> Profile(TestClient player) => player.Ask<PlayerProfile>($"/user/Profile/{player.Me.UserId}");

    static async Task<byte[]> Fetch(TestClient player, string picture) =>
        await (await player.Send(player.Signed(FileHost.Pictures + picture))).EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync();

    static Task<HttpStatusCode> Upload(TestClient player, bool isFree, byte[] file)
    {
        var request = player.Signed($"/user/PictureUpload/{isFree}");
        request.Method = HttpMethod.Post;
        request.Content = new MultipartFormDataContent { { new ByteArrayContent(file), "media", "a.jpg" } };
        return player.StatusOf(request);
    }

    /// <summary>
    /// Reads the account itself inside World.Run, because player.Me holds only what the client was
    /// told.
    /// </summary>
    long Gold(TestClient player) => World.Run(() => World.Accounts.Find(player.Me.UserId)!.Info.Gold);
}
