using Zephra.Net;

namespace Zephra.Social;

public sealed class GiftsService : ServiceBase
{
    /// <exception cref="ServiceException">The call has failed.</exception>
    public async Task<GiftLimit> GetGiftLimit(CancellationToken token) =>
        await new GetGiftLimitEdgeRequest().Send(token) ?? throw new ServiceException("The gift limit did not come.");

    /// <summary>Null where the call has failed.</summary>
    /// <exception cref="TooManyRequestsException">The giver has given enough for today.</exception>
    public async Task<GiveGiftPayload?> GiveGift(
        string giverProfileId, string? receiverProfileId, string? inventoryItemId, string? message, string? additionalData, CancellationToken token) =>
        giverProfileId == receiverProfileId
            ? new GiveGiftPayload { Error = "Giver and receiver identical." }
            : await new GiveGiftEdgeRequest(giverProfileId, receiverProfileId, inventoryItemId, message, additionalData).Send(token);

    /// <summary>Null where the call has failed.</summary>
    public Task<OpenGiftPayload?> OpenGift(string giftId, string receiverProfileId, CancellationToken token) =>
        new OpenGiftEdgeRequest(giftId, receiverProfileId).Send(token);
}
