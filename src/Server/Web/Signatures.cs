using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Vell.Server;

/// <summary>Checks that a request is signed and new. Its time stamp only makes it unique: a device's clock may be wrong by any amount.</summary>
sealed class Signatures(World world)
{
    const int Remembered = 100_000;

    // A stamp counts whole seconds, so an honest client that asks the same thing twice in a row signs both alike.
    const int TwinSeconds = 5;

    readonly Dictionary<string, long> _firstSeen = [];
    readonly Queue<string> _byAge = [];

    /// <param name="target">Path and query as they came.</param>
    public void Check(IHeaderDictionary headers, string target, string body, bool isRepeatable)
    {
        var signature = headers[Use.Hdr()].ToString();
        var expected = Use.Tos($"{target}{headers.Authorization}{headers["ts"]}{body}");
        if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(expected)))
            throw new WebRefusal(StatusCodes.Status401Unauthorized, "The signature is wrong.");

        if (_firstSeen.TryAdd(signature, world.Now)) _byAge.Enqueue(signature);
        else if (!isRepeatable || world.Now - _firstSeen[signature] > TwinSeconds) throw new WebRefusal(StatusCodes.Status409Conflict, "This was sent before.");
        if (_byAge.Count > Remembered) _firstSeen.Remove(_byAge.Dequeue());
    }
}
