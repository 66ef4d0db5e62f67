using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Social;

public sealed class ManagedGiftsService : IManagedGiftsService
{
    private static IManagedInventoryService Inventory => Services.Require<IManagedInventoryService>();

    public async Task<GiveGiftPayload> GiveGift(
        string? receiverProfileId, IItemRelation? itemRelation, string? message, string additionalData, CancellationToken token)
    {
        if (ServiceHelper.CurrentProfileId is not { } giver || itemRelation?.InventoryRelation is not { } entry)
            return new GiveGiftPayload();

        var payload = await Services.GiftsService.GiveGift(giver, receiverProfileId, entry.Id, message, additionalData, token) ?? new GiveGiftPayload();
        if (payload.Success && entry.Count > 0)
            Inventory.ConsumeItem(giver, itemRelation, 1, gameId: null);
        else if (payload.Success)
            Inventory.RemoveFromInventoryCache(giver, itemRelation, gameId: null);
        return payload;
    }

    public async Task<OpenGiftPayload> OpenGift(string giftId, CancellationToken token)
    {
        var receiver = ServiceHelper.CurrentProfileId!;
        var payload = await Services.GiftsService.OpenGift(giftId, receiver, token) ?? new OpenGiftPayload();
        if (payload is { Success: true, GiftItem.Id: { } inventoryId })
            Inventory.RefreshItemsAsync(receiver, [inventoryId], gameId: null, CancellationToken.None).Detach("A gift is missing from the inventory");
        return payload;
    }
}
