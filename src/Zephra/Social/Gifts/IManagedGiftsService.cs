using Zephra.Shops;

namespace Zephra.Social;

/// <summary>Gives away what the player owns.</summary>
public interface IManagedGiftsService
{
    /// <exception cref="Net.TooManyRequestsException">The player has given enough for today.</exception>
    Task<GiveGiftPayload?> GiveGift(string? receiverProfileId, IItemRelation? itemRelation, string? message, string additionalData, CancellationToken token);
}
