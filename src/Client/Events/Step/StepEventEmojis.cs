using Avalonia.Layout;

namespace Vell.Client;

/// <summary>The emojis of which a finished round gives one. Those that the player has are grey.</summary>
public sealed class StepEventEmojis : StackPanel
{
    public StepEventEmojis(List<int> offered)
    {
        var emojis = Values.Emojis.FindAll(emoji => offered.Contains(emoji.Id));
        Chosen = emojis.Find(emoji => IsCollectable(emoji.Id))?.Id;
        Spacing = 12;
        var title = Chosen is null ? "StepEvent/LevelUp/Congrats" : "StepEvent/LevelUp/Title";
        this.Add(new LocalizedText { Classes = { "caption", "centred" }, FontSize = 22, TranslationName = title });
        var row = this.Add(new StackPanel { Classes = { "row" }, Spacing = 8, HorizontalAlignment = HorizontalAlignment.Center });
        foreach (var emoji in emojis) row.Add(KeyOf(emoji));
    }

    /// <summary>None when the player has them all.</summary>
    public int? Chosen { get; private set; }

    public static bool IsCollectable(int id) => !Values.MyInfo.EmojiList.Exists(owned => owned.Id == id);

    /// <summary>Tells the server of the choice, and notes it as new for the table's emoji keys.</summary>
    public void Collect(PokerEventScheduleResponse running)
    {
        if (Chosen is not { } id || !IsCollectable(id)) return;
        var (owned, emoji) = (Values.MyInfo.EmojiList, new UserEmoji { Id = id, IsNew = true });
        owned.Add(emoji);
        running.UserEvent.EmojiCollectableCount--;
        StoredList.Write(EmojieModel.NewKey, StoredList.Read<int>(EmojieModel.NewKey).Union([id]).ToList());
        Api.Bonus.CollectEmoji(running.Event.Id, id, () =>
        {
            owned.Remove(emoji);
            running.UserEvent.EmojiCollectableCount++;
            Toast.Tell("📡", "Request/Failed");
        });
    }

    StepEventEmoji KeyOf(Emoji emoji)
    {
        var key = new StepEventEmoji(emoji, IsCollectable(emoji.Id)) { IsChecked = emoji.Id == Chosen };
        key.Click += (_, _) => Chosen = emoji.Id;
        return key;
    }
}
