namespace Vell.Client;

/// <summary>A gift as it is offered to the player.</summary>
/// <param name="IsUsable">False for a gift of an event that has yet to be won.</param>
public sealed record EmojieModel(RoomGiftType Type, int Id, string Name, long Price, bool IsUsable, bool IsNew)
{
    public const string NewKey = "NewCollectedEmojiFromEvent";

    public static bool AreSomeNew => StoredList.Read<int>(NewKey) is not [];

    public bool IsFavorite => Values.FavoriteEmojis.Contains($"{Id}");

    /// <summary>The catalogue, without the gifts of events that are neither owned nor to be won; of the others, those to be won come first.</summary>
    public static List<EmojieModel> Offered()
    {
        var (fresh, owned) = (StoredList.Read<int>(NewKey), Values.MyInfo.EmojiList.ConvertAll(gift => gift.Id));
        var winnable = Values.BonusState.Events.SelectMany(plan => plan.Event.Levels).SelectMany(level => level.Rewards?.Emojis ?? []).ToHashSet();
        return [.. Values.Emojis
            .Select(gift => new EmojieModel(gift.Type, gift.Id, gift.Name, gift.Cost,
                gift.Type != RoomGiftType.Event || owned.Contains(gift.Id), fresh.Contains(gift.Id)))
            .Where(gift => gift.IsUsable || winnable.Contains(gift.Id))
            .OrderByDescending(gift => gift.Type == RoomGiftType.Event && winnable.Contains(gift.Id))];
    }

    public static void ForgetNew() => LocalSettings.Delete(NewKey);

    /// <param name="done">Also after a failure, which changes nothing.</param>
    public void SetFavorite(bool isFavorite, Action done) => Api.User.EmojiFavorite(isFavorite, Id, () =>
    {
        Values.FavoriteEmojis.Remove($"{Id}");
        if (isFavorite) Values.FavoriteEmojis.Add($"{Id}");
        done();
    }, done);
}
