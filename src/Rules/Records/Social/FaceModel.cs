/*
 * Carries one picture address, null when absent; the property name itself serves as the JSON key.
 */
namespace Vell.Rules;

public sealed class FaceModel
{
    public string? image_url { get; set; }
}
