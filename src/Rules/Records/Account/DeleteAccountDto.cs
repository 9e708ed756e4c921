namespace Vell.Rules;

public sealed class DeleteAccountDto
{
    /// <summary>Seconds until the account is deleted.</summary>
    public long DeletionTime { get; set; }

    public string? Message { get; set; }
    public List<DeleteAccountReasonType> Type { get; set; } = [];
}
