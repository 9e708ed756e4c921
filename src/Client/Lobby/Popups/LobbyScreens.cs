namespace Vell.Client;

/// <summary>
/// What opens the other subsystems' screens that come up in the lobby by themselves. One that has no opener here is left out of the start-up
/// sequence. The sequence goes on by itself when no popup is open any more.
/// </summary>
public sealed class LobbyScreens
{
    /// <summary>"WelcomeBonus", with the chips that were given.</summary>
    public Action<long>? WelcomeBonus { get; init; } = chips => new WelcomeBonus().Show(chips);
    /// <summary>"WelcomeBonus" too: asks a guest to link an account.</summary>
    public Action? LinkAccount { get; init; } = () => new WelcomeBonus().Show(0);
    /// <summary>"GameplayTutorial".</summary>
    public Action? GameplayTutorial { get; init; } = Client.GameplayTutorial.BeginTutorial;
    public Action<BonusResponse>? ComeBack { get; init; } = bonus => new ComeBackBonus().Show(bonus);
    public Action? Daily { get; init; } = () => Viewers.RewardCenter.Show(RewardPage.Daily);
    public Action<LeagueResult>? LeagueResult { get; init; } = result => new LeagueResultScreen().Set(result);
    public Action? InAppReview { get; init; } = () => new InAppReview().Show();
    public Action<NotificationPopupStatus>? ShowNotificationPopup { get; init; } = status => new NotificationRequestPanel().Show(status);
    public Func<bool> HasNotificationPermission { get; init; } = PushNotifications.HasUserGrantedPermission;
    /// <summary>"Multi", "Slot", "Lottery", "Easter", "TrioWhell" or the id of a dynamic offer; with whether the player asked for it.</summary>
    public Action<OfferScheduleResult, bool> Offer { get; init; } = OfferDoors.Open;
    /// <summary>With the id of the pack to open.</summary>
    public Action<string>? AlbumResult { get; init; } = pack => new OpenAlbumPackAnimation().Show(pack, isNext: true, isPurchase: false);
    /// <summary>Opens when the event's cell comes to the middle; it is no part of the sequence.</summary>
    public Action<PokerEventScheduleResponse>? Event { get; init; } = RunningEvents.Open;
}
