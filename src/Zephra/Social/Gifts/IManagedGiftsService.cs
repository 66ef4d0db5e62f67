using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Social;

/// <summary>Gives and opens gifts, and updates the cached inventory accordingly.</summary>
public interface IManagedGiftsService : IService
{
    /// <exception cref="TooManyRequestsException">The player has reached his daily limit.</exception>
    Task<GiveGiftPayload> GiveGift(string? receiverProfileId, IItemRelation? itemRelation, string? message, string additionalData, string sendingId, CancellationToken token);

    /// <summary>Opens a gift. Its item appears in the cached inventory a little later.</summary>
    Task<OpenGiftPayload> OpenGift(string giftId, CancellationToken token);
}
