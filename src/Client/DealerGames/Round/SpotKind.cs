namespace Vell.Client;

public enum SpotKind
{
    /// <summary>Where the round begins.</summary>
    Main,

    /// <summary>An optional bet of the opening window.</summary>
    Side,

    /// <summary>Filled by the server along with the main bet. It is not pressed.</summary>
    Matched,

    /// <summary>Filled by a decision.</summary>
    Later,
}
