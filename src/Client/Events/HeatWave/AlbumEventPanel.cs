namespace Vell.Client;

/// <summary>The panels that lie over the heat wave's machine.</summary>
public enum AlbumEventPanel
{
    EntryPanel,
    StayOrGo,
    Shutdown,
    Won,
}
