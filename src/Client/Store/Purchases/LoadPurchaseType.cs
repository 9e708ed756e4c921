namespace Vell.Client;

/// <summary>How far a purchase has come: it has begun, the server has been heard, or it was never paid.</summary>
public enum LoadPurchaseType { ShowLoader, CloseLoader, Error }
