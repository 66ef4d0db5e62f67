using Zephra.Net;

namespace Zephra.Social;

public sealed class GiftsService : ServiceBase
{
    /// <summary>The number of latest gifts among which a certain one is searched.</summary>
    public const int RecentGifts = 50;

    public enum GiftDirection
    {
        Receiving = 0,
        Giving = 1,
    }

    public enum GiftState
    {
        Pending = 0,
        Opened = 1,
        Reverted = 2,
        Invalid = 3,
    }

    /// <exception cref="ServiceException">The request has failed.</exception>
    public Task<GiftLimit> GetGiftLimit(CancellationToken token) => new GetGiftLimitEdgeRequest().Send(token);

    /// <summary>Gives the gifts that the player has not opened yet, or null if the request failed.</summary>
    public Task<GiftPage?> CheckGifts(int pageSize, string? cursor, CancellationToken token) => new GetGiftPageEdgeRequest(pageSize, cursor).TrySend(token);

    /// <summary>Gives the gifts that the player has given or received, or null if the request failed.</summary>
    public Task<GiftPage?> GiftHistory(GiftDirection direction, int pageSize, string? cursor, CancellationToken token) =>
        new GetGiftHistoryEdgeRequest(direction, pageSize, cursor).TrySend(token);

    /// <summary>Gives an item to another player. The result is null if the request failed.</summary>
    /// <exception cref="TooManyRequestsException">The giver has reached his daily limit.</exception>
    public async Task<GiveGiftPayload?> GiveGift(
        string giverProfileId, string? receiverProfileId, string? inventoryItemId, string? message, string? additionalData, string sendingId,
        CancellationToken token) =>
        giverProfileId == receiverProfileId
            ? new GiveGiftPayload { Error = "Giver and receiver identical." }
            : await new GiveGiftEdgeRequest(giverProfileId, receiverProfileId, inventoryItemId, message, additionalData, sendingId).TrySend(token);

    /// <summary>Opens a gift. The result is null if the request failed.</summary>
    public Task<OpenGiftPayload?> OpenGift(string giftId, string receiverProfileId, CancellationToken token) =>
        new OpenGiftEdgeRequest(giftId, receiverProfileId).TrySend(token);
}
