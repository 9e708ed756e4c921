namespace Vell.Client;

static class SignInKinds
{
    /// <summary>How a way to sign in is shown: the key of its name, and an emoji.</summary>
    public static (string Key, string Picture) Look(this SN kind) => kind switch
    {
        SN.Facebook => ("Settings/FacebookAccount", "💬"),
        SN.Mail => ("Settings/TindarelAccount", "📧"),
        SN.Gmail or SN.Apple => ("Settings/GoogleAccount", "🔑"),
        SN.GooglePlay or SN.GameCenter => ("Settings/GooglePlayAccount", "🎲"),
        _ => ("Settings/GuestAccount", "😎"),
    };
}
