/*
 * Counts an account's ladder purchases and remembers the last product.
 */
namespace Vell.Server;

sealed class MultiBuyer
{
    public int Purchases { get; set; }
    public string? LastProduct { get; set; }
}
