namespace Vell.Rules;

/// <summary>The network through which a player signs in.</summary>
public enum SN
{
    GuestAndroid = 1,
    GuestIos = 2,
    Facebook = 3,
    Apple = 4,
    Mail = 5,
    Gmail = 6,
    GSM = 7,
    GooglePlay = 8,
    GameCenter = 9,
    Test = 75,
}
