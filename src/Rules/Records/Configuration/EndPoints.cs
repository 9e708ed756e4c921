/*
 * Holds one address for each family of web calls and for the content, as plain strings that code
 * elsewhere sets and reads. Each starts as an empty string and not as null, so an address that was
 * never supplied gives no null error but a path without a host. No property has a JSON name of its
 * own, so a serializer goes by the property name and a rename changes the key.
 */
namespace Vell.Rules;

/// <summary>The base addresses of the web service's families and of the content.</summary>
public sealed class EndPoints
{
    public string Dealer { get; set; } = "";
    public string Main { get; set; } = "";
    public string User { get; set; } = "";
    public string Bonus { get; set; } = "";
    public string Friend { get; set; } = "";
    public string Challenge { get; set; } = "";
    public string Achievement { get; set; } = "";
    public string Product { get; set; } = "";
    public string League { get; set; } = "";
    public string MiniGame { get; set; } = "";
    public string LuckyHand { get; set; } = "";
    /// <summary>
    /// Hilo and Hilo2 are separate entries: setting one does not fill the other.
    /// </summary>
    public string Hilo { get; set; } = "";
    public string Hilo2 { get; set; } = "";
    public string Mine { get; set; } = "";
    public string VideoPoker { get; set; } = "";
    public string CoinFlip { get; set; } = "";
    public string SpinPoker { get; set; } = "";
    public string Chat { get; set; } = "";
    public string Addressables { get; set; } = "";

    /// <summary>The picture host: it stands before every picture path that begins with "/".</summary>
    public string Zelbrit { get; set; } = "";

    public string SpecialEvent { get; set; } = "";
    public string AlbumTutorialVideo { get; set; } = "";
    public string LotteryTutorialVideo { get; set; } = "";
    public string Event { get; set; } = "";
    public string WeeklyTutorialVideo { get; set; } = "";
}
