namespace Vell.Stage;

/// <summary>An item of the catalogue as it is, under its key.</summary>
public sealed record ContentFile(string Name, byte[] Bytes);
