/*
 * Registers console commands that set off social events for the player who types them, with
 * townsfolk as the other party. AddCommands only stores the handlers; each runs when its command
 * is given. They go through the same features as ordinary play, so their limits apply here too.
 * Friend, NewFriend and Stranger choose the partner, and a CommandException ends a command that
 * finds none.
 */
using static Vell.Rules.PlayerRequestType;

namespace Vell.Server;

/// <summary>Has the townsfolk do now what they do seldom.</summary>
sealed class SocialCommands(World world) : Feature
{
    /// <summary>
    /// Used when the prize command names no amount, and for each letter of the inbox command.
    /// </summary>
    const long Prize = 25_000_000;

    public override void AddCommands(Commands commands)
    {
        commands.Begin("Friends, chat and inbox");
        commands.Add("friends", "[COUNT]", "makes friends among the townsfolk, each of whom sends a gift", line =>
        {
            // Each pass befriends somebody new. If no stranger is left the command stops with an
            // error, and the friends made so far remain.
            for (var left = line.Number(0, 10); left > 0; left--) world.Friends.SendGift(NewFriend(line.Account), line.Account);
        });
        commands.Add("friendrequest", "", "somebody asks to be a friend", line => world.Get<Neighbours>().Ask(Stranger(line.Account), line.Account));
        commands.Add("tableinvite", "", "a friend invites to a table", line =>
        {
            var friend = Friend(line.Account);
            if (!world.Blocks.MayInvite(friend, line.Account)) throw new CommandException("The player takes no invitations.");
            // The player must be able to sit down without a password, and the friend must not be
            // at the table yet, as he is seated there before the invitation goes out.
            var table = world.Tables.All.FirstOrDefault(table => table.HasFreeSeat && table.Tournament is null && table.SeatOf(friend) is null
                    && table.Ownership?.Refusal(line.Account, password: null) is null)
                ?? throw new CommandException("No table has room.");
            table.Bots.Seat(friend);
            line.Account.Push("GameInvite", world.Tables.Invitation(friend, line.Account, table));
        });
        commands.Add("message", "[TEXT]", "a friend writes", line =>
            Write(line.Account, MessageType.Text, line.Words.Length > 0 ? line.Rest(0) : SmallTalk.AnswerTo("hello", line.Account.Settings.Language)));
        commands.Add("voice", "[expired]", "a friend sends a voice message", line =>
            Write(line.Account, MessageType.Audio, line.Words is ["expired"] ? "7:gone.mp3" : VoiceHost.Whistle));
        commands.Add("conversation", "[COUNT]", "adds earlier messages to the conversation with a friend", line =>
        {
            var (player, friend) = (line.Account, Friend(line.Account));
            // Counting down writes the oldest message first: with 50 the dates run from 250,000 to
            // 5,000 before now. Every third message is the player's own, the others are the
            // friend's.
            for (var left = Math.Min(line.Number(0, 50), PrivateMessages.MostMessages); left > 0; left--)
            {
                var (writer, text) = (left % 3 == 0 ? player : friend, SmallTalk.AnswerTo("", player.Settings.Language));
                world.Get<PrivateMessages>().Keep(player, friend, new() { UserId = writer.Id, Data = text, CreatedDate = world.Now - left * 5000 });
            }
        });
        commands.Add("prize", "KIND [CHIPS]", "sends chips with a notice: Gift, VellGift, ChipGift, JackPotHilo, Lottery, CoinFlip and the like", line =>
        {
            var kind = line.Choice<PlayerRequestType>(0);
            // The comparison follows the order of the enum: kinds declared with a value above
            // CoinFlip are refused, as is Invite.
            if (kind is > CoinFlip or Invite) throw new CommandException("That is no prize.");
            // Only these three kinds name a friend as sender; for ChipGift that also puts the
            // transfer on record.
            world.Inbox.Send(line.Account, kind, line.Number(1, Prize), from: kind is Gift or ChipGift or CoinFlip ? Friend(line.Account) : null);
        });
        commands.Add("inbox", "", "leaves one prize of every kind in the inbox", line =>
        {
            // Put leaves the letters without a notice. The kinds from DailyVideo on are skipped,
            // since videos are kept as offers and not as letters.
            foreach (var kind in Enum.GetValues<PlayerRequestType>().Where(kind => kind is not (Invite or LevelUp or >= DailyVideo)))
                world.Inbox.Put(line.Account, kind, Prize, index: 2, from: kind is Gift or ChipGift ? Friend(line.Account) : null);
        });
        commands.Add("referral", "", "one of the townsfolk redeems the player's code", line =>
            world.Get<Referrals>().Redeem(Stranger(line.Account, ReferralRules.LevelForReferrer), ReferralRules.CodeOf(line.Account.Id)));
    }

    Account Stranger(Account player, int leastLevel = 0) =>
        world.Get<Neighbours>().Stranger(player, world.Accounts.Bots.Where(bot => bot.Info.LevelInfo.Level >= leastLevel))
            ?? throw new CommandException("The player takes no more friends.");

    Account NewFriend(Account player)
    {
        var friend = Stranger(player);
        world.Friends.Befriend(player, friend);
        return friend;
    }

    /// <summary>
    /// Prefers one of the townsfolk who is a friend already, so repeated commands do not keep
    /// adding friends.
    /// </summary>
    Account Friend(Account player) => world.Friends.Of(player).Find(friend => friend.IsBot) ?? NewFriend(player);

    void Write(Account player, MessageType type, string data)
    {
        var friend = Friend(player);
        // The friend is woken before the message is sent in his name.
        world.Presence.Wake(friend);
        world.Get<PrivateMessages>().Send(friend, player, type, data);
    }
}
