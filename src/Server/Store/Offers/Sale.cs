namespace Vell.Server;

/// <summary>How much of an offer one player can have in one run.</summary>
enum Sale { Endless, OneOfAll, EachOnce, InOrder }
