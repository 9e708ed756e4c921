namespace Vell.Client;

/// <summary>Puts an invitation on the clipboard, with a link that leads a new player to the referral page with this player's code.</summary>
public sealed class InviteFriendsButton : Button
{
    public InviteFriendsButton()
    {
        var caption = new LocalizedText { TranslationName = "Friends/Share", Classes = { "centred" } };
        Content = new StackPanel { Classes = { "row" }, Children = { new Icon { Of = "share-network" }, caption } };
        Click += (_, _) => Share();
    }

    public static string Invitation
    {
        get
        {
            var code = ReferralRules.CodeOf(Values.MyInfo.UserId);
            var query = $"adj_t={Master.Settings.InviteTracker}&adj_campaign={Uri.EscapeDataString(code)}&adj_label={ViewerType.ReferralPage:D}";
            return $"{Localization.Text("InviteText", ("InviteCode", code))} https://{Master.Settings.InviteHost}/?{query}";
        }
    }

    protected override Type StyleKeyOverride => typeof(Button);

    public static void Share()
    {
        CopyToClipboard.Copy(Invitation);
        Toast.Tell("💌", "Friends/InvitationCopied");
    }
}
