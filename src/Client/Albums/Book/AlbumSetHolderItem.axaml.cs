/*
 * Shows one set's progress, badges and collect key as a row of the list, from figures that
 * AlbumSetList has put into the set, and passes clicks on to the AlbumScreen.
 */
namespace Vell.Client;

/// <summary>A set in the album's list.</summary>
public sealed partial class AlbumSetHolderItem : Panel
{
    AlbumSet _model = new();

    public AlbumSetHolderItem(AlbumScreen album)
    {
        InitializeComponent();
        // Reads _model when clicked, not when built, so a row that has been given another set
        // opens that one.
        OpenKey.Click += (_, _) => album.OpenSet(_model.Index);
        CollectKey.Click += (_, _) => album.OpenCollectionCollect(_model.Index);
    }

    public void Set(AlbumSet set)
    {
        _model = set;
        var (look, gained) = (SetLook.Of(set.Index), AlbumUser.GainItems.ElementAtOrDefault(set.Index));
        // Gives 0 for a set beyond the end of the array.
        Cover.Background = new SolidColorBrush(look.Light);
        Emblem.Of = look.Emblem;
        Title.Text = CardFacts.SetName(set);
        Filler.Value = Use.ToShare(set.Collected, AlbumRules.SetSize);
        ProgressText.Text = $"{set.Collected} / {AlbumRules.SetSize}";
        Progress.IsVisible = !set.IsCompleted;
        CollectKey.IsVisible = set.IsCompleted;
        Done.IsVisible = set.IsCollected;
        NewBadge.Content = $"{set.News}";
        NewBadge.IsVisible = set.News > 0;
        GainBadge.Content = $"{gained}";
        GainBadge.IsVisible = gained > 0;
    }
}
