/*
 * Builds a challenge's text from the localized sentence for its type, with the target put in as a
 * coloured token, and adds a line of blinds when the lobby lists stakes for its group.
 */
namespace Vell.Client;

/// <summary>The words of a challenge.</summary>
public static class ChallengeRecords
{
    extension(Challenge challenge)
    {
        /// <summary>The task and, where it asks for stakes, the lowest blinds that count.</summary>
        public string Description()
        {
            var task = TaskText(challenge, "<color=yellow>");
            // A missing login, game or level leaves this null, and the task stands alone.
            var stakes = Values.LoginOk?.LobbyItems.Find(game => game.Mode == challenge.Mode)?.Stakes.Find(level => level.GroupId == challenge.GroupId);
            return challenge is { Type: not ChallengeTargetType.Video, GroupId: not 0 } && stakes?.Stake is [not 0 and var small, var big, ..]
                ? $"{task}\n<#FFC764>{small.ToChipKMB()} / {big.ToChipKMB()}</color> {Localization.Text("ChallengeOrBetter")}"
                : task;
        }

        public string ShortDescription() => TaskText(challenge, "<#FFB358>");
    }

    static string TaskText(Challenge challenge, string colorTag)
    {
        // Set before the sentence is read, which takes its number from this token.
        Localization.SetToken("ChallengeTarget", $"{colorTag}{challenge.Target.ToChipKMB()}</color>");
        return Localization.Text($"ChallengeType/{(int)challenge.Type}");
    }
}
