namespace Vell.Client;

/// <summary>
/// The collector's pause grows with what has lived through the collections before, until it is felt in a motion and heard in the music.
/// So that is put aside as soon as it has come together: several short pauses go unnoticed.
/// </summary>
static class ShortPauses
{
    const long Worthwhile = 2 << 20;

    static bool _hasBegun;
    static int _collections;

    /// <summary>Not before the first lobby is there, which would only come later for it.</summary>
    public static void Begin()
    {
        if (_hasBegun || Clock.IsManual) return;
        _hasBegun = true;
        Clock.FrameDrawn += _ => PutAside();
    }

    /// <summary>Does nothing unless there was a collection since the last call that left much behind.</summary>
    public static void PutAside()
    {
        if (!_hasBegun || GC.CollectionCount(0) == _collections) return;
        var last = GC.GetGCMemoryInfo(GCKind.Ephemeral);
        if (last.Generation == 0 && last.PromotedBytes > Worthwhile) GC.Collect(1);
        _collections = GC.CollectionCount(0);
    }
}
