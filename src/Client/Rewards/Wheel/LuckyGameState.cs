namespace Vell.Client;

/// <summary>Where the lucky wheel is in a spin.</summary>
public enum LuckyGameState { Init, Ready, WatchVideo, RequestSent, ResponseFailed, Spin, Payout, PurchaseSuccess, ToFree, ToGold }
