namespace Vell.Client;

/// <summary>What is known of an offer that has been shown, so that it opens at once the next time.</summary>
public sealed class ResponseCache
{
    public DynamicOfferResponse? Response { get; set; }
    public IImage? SuccessImage { get; private set; }
    public IImage? EventIcon { get; private set; }

    /// <summary>A game of chance must be seen as the server has it now.</summary>
    public bool CanBeShown => Response is { OfferType: not (OfferType.RandomReward or OfferType.BarSlot) };

    public static ResponseCache Of(string offerId)
    {
        var all = AccountState.Of<Dictionary<string, ResponseCache>>();
        return all.GetValueOrDefault(offerId) ?? (all[offerId] = new());
    }

    /// <summary>The time left is no part of the content.</summary>
    public bool Holds(DynamicOfferResponse reply) => Response is not null && Sha(Response) == Sha(reply);

    /// <param name="holder">Keeps the pictures while they load.</param>
    public void LoadPictures(Panel holder)
    {
        Load(Response!.PurchaseSuccessImage, picture => SuccessImage = picture);
        Load(Response.EventIcon, picture => EventIcon = picture);

        void Load(string address, Action<IImage?> keep)
        {
            var view = holder.Add(new SpriteView());
            Use.Download(view, address, done: () => keep(view.Source));
            keep(view.Source);
        }
    }

    static string Sha(DynamicOfferResponse reply)
    {
        var timeLeft = reply.ExpireTime;
        reply.ExpireTime = 0;
        var digest = Use.Sha256(Use.ToJson(reply));
        reply.ExpireTime = timeLeft;
        return digest;
    }
}
