namespace Vell.Client;

public static class AlbumRecords
{
    internal static bool IsAlbumActive => Values.Album?.IsActive(Use.GetTime) == true;

    extension(AlbumUser album)
    {
        /// <summary>For each set, the duplicates drawn since the player last opened it.</summary>
        public static int[] GainItems => AccountState.Of<Duplicates>().BySet;

        public bool IsSendable(string? userId) => album.IsSendable(userId, Use.GetTime);
    }

    extension(BoxUserEvent box)
    {
        public bool IsCanPlay() => box.IsCanPlay(Values.BonusState.Events, Use.GetTime);
    }

    extension(Use)
    {
        public static bool CheckAlbumIsUsable() => IsAlbumActive && Values.AlbumUser is not null;

        /// <summary>Null when there is nothing to show: no pack, an empty one, or no album to put it in.</summary>
        public static PackModel? ReturnPackModel(AlbumPackItem? pack) => pack is { Packs.Count: > 0 } && Use.CheckAlbumIsUsable() ? PackModel.Of(pack) : null;
    }

    sealed class Duplicates
    {
        public int[] BySet { get; } = new int[20];
    }
}
