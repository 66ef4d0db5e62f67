using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Social;

/// <summary>Gives away what the player owns and opens what he was given; the cached inventory follows.</summary>
public interface IManagedGiftsService : IService
{
    /// <exception cref="TooManyRequestsException">The player has given enough for today.</exception>
    Task<GiveGiftPayload> GiveGift(string? receiverProfileId, IItemRelation? itemRelation, string? message, string additionalData, string sendingId, CancellationToken token);

    /// <summary>The item arrives in the inventory a little later.</summary>
    Task<OpenGiftPayload> OpenGift(string giftId, CancellationToken token);
}
