/*
 * Pays the rewards of levels that are reached but not yet claimed. Configure files a card pack in
 * the catalogue for certain levels, and RewardOf looks packs up under the same kind of LevelPrize
 * key, adding the chips, gold and tickets that RewardRules works out. Claim sums these over the
 * open levels, then moves Current up to Level before paying, so that they are not paid twice.
 */
namespace Vell.Server;

/// <summary>The rewards of the levels that a player has reached, all in one claim.</summary>
sealed class LevelPrizes(World world) : Feature
{
    const int LastPackLevel = 255;

    public override IEnumerable<Operation> Operations =>
        [Operation.Refusable("GET /bonus/LevelUpReward", call => Claim(call.Account), _ => BonusReplies.Refused())];

    public override void Configure(GameSettings settings, Catalogues catalogues)
    {
        settings.Config.Rewards.LevelStart = Income.Level;
        foreach (var level in Enumerable.Range(1, LastPackLevel).Where(level => LevelInfo.GetAlbumPack(level) == level))
        {
            const AlbumPackWinType Won = AlbumPackWinType.LevelUp;
            // Among the levels that get this far, 30 would bring a medium pack, 60 a large one and
            // 200 a legendary one.
            var pack = level < 50 ? CardPacks.Medium(Won) : level % 100 == 0 ? CardPacks.Legendary(Won) : CardPacks.Large(Won);
            catalogues.SideProducts.AddRange(new Reward { AlbumPacks = [pack] }.ToSideProducts(RewardRules.LevelPrize(level)));
        }
    }

    public override void AddCommands(Commands commands) =>
        commands.AddReward(world, "levelrewards", "COUNT", "the rewards of so many levels wait to be claimed", line =>
        {
            var level = line.Account.Info.LevelInfo;
            // Max stops at level 0: COUNT 10 at level 5 leaves five levels to claim.
            level.Current = (int)Math.Max(0, level.Level - line.Number(0));
        });

    BonusResponse Claim(Account account)
    {
        var level = account.Info.LevelInfo;
        if (level.LevelDiff < 1) return BonusReplies.Refused();
        // With Current at 12 and three levels open it adds up 13, 14 and 15.
        var reward = Enumerable.Range(level.Current + 1, level.LevelDiff).Aggregate(new Reward(), (sum, number) => sum + RewardOf(account, number));
        level.Current = level.Level;

        var reply = world.Pay(account, reward);
        world.Inbox.OfferVideo(account, PlayerRequestType.LevelUpVideo, reward.Chips);
        reply.Index = level.Level;
        return reply;
    }

    Reward RewardOf(Account account, int level)
    {
        var bonus = RewardRules.Level(world.Settings, account.Info, level);
        return world.Catalogues.RewardOf(RewardRules.LevelPrize(bonus.Pack)) + new Reward { Chips = bonus.Chip, Gold = bonus.Gold, Tickets = bonus.Ticket };
    }
}
