namespace Vell.Client;

/// <summary>What is known of an offer that has been shown, so that it opens at once the next time.</summary>
public sealed class ResponseCache
{
    static readonly Dictionary<(string Player, string Offer), ResponseCache> All = [];

    /// <summary>The pictures of the offer that was shown last, for the banner of its purchase.</summary>
    public static IImage? LastSuccessImage { get; private set; }

    /// <inheritdoc cref="LastSuccessImage"/>
    public static IImage? LastEventIcon { get; private set; }

    public DynamicOfferResponse? Response { get; set; }
    public IImage? SuccessImage { get; private set; }
    public IImage? EventIcon { get; private set; }

    /// <summary>A game of chance must be seen as the server has it now.</summary>
    public bool CanBeShown => Response is { OfferType: not (OfferType.RandomReward or OfferType.BarSlot) };

    public static ResponseCache Of(string offerId)
    {
        var key = (Values.MyInfo.UserId, offerId);
        return All.GetValueOrDefault(key) ?? (All[key] = new());
    }

    /// <summary>The time left is no part of the content.</summary>
    public bool Holds(DynamicOfferResponse reply) => Response is not null && Sha(Response) == Sha(reply);

    /// <param name="holder">Keeps the pictures while they load.</param>
    public void LoadPictures(Panel holder)
    {
        LastSuccessImage = LastEventIcon = null;
        Load(Response!.PurchaseSuccessImage, picture => LastSuccessImage = SuccessImage = picture);
        Load(Response.EventIcon, picture => LastEventIcon = EventIcon = picture);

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
