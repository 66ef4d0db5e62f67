/*
 * Gives and opens gifts for the current player and brings the cached inventory into line with the
 * outcome. A null from the gifts service means that no usable answer came, not that it refused;
 * the gift may have gone through, so the inventory or the gift history is consulted before a
 * failure is returned. Callers get a payload in either case, with Success false if nothing could
 * be confirmed.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.Shops;

namespace Zephra.Social;

public sealed class ManagedGiftsService : IManagedGiftsService
{
    private static IManagedInventoryService Inventory => Services.Require<IManagedInventoryService>();

    public async Task<GiveGiftPayload> GiveGift(
        string? receiverProfileId, IItemRelation? itemRelation, string? message, string additionalData, string sendingId, CancellationToken token)
    {
        // Without a current player or an inventory entry nothing is sent, and the empty payload
        // gives no reason.
        if (ServiceHelper.CurrentProfileId is not { } giver || itemRelation?.InventoryRelation is not { Id: { } entryId } entry)
            return new GiveGiftPayload();

        // Noted before sending, for the comparison after a lost answer. An entry without a count
        // is a single piece.
        var pieces = entry.Count ?? 1;
        if (await Services.GiftsService.GiveGift(giver, receiverProfileId, entryId, message, additionalData, sendingId, token) is not { } payload)
            return await FindOutWhetherGiven(giver, receiverProfileId, entryId, pieces, token);

        // A counted entry gives up one piece; one without a count is removed whole. After a
        // refusal the entry is fetched again, since the cache may be out of date.
        if (payload.Success && entry.Count > 0)
            Inventory.ConsumeItem(giver, itemRelation, 1, gameId: null);
        else if (payload.Success)
            Inventory.RemoveFromInventoryCache(giver, itemRelation, gameId: null);
        else
            Inventory.RefreshItemsAsync(giver, [entryId], gameId: null, token).Detach("The inventory may show a thing that is gone");
        return payload;
    }

    public async Task<OpenGiftPayload> OpenGift(string giftId, CancellationToken token)
    {
        var receiver = ServiceHelper.CurrentProfileId!;
        // Only a lost answer leads to the search; a refusal is not null and is returned as it is.
        var payload = await Services.GiftsService.OpenGift(giftId, receiver, token) ?? await FindOpened(giftId, token);
        // The refresh ignores the caller's token, so that cancelling does not hide an item already
        // received. If the outcome stays unknown, there is no item id to ask for, and the whole
        // inventory is reloaded.
        if (payload is { Success: true, GiftItem.Id: { } inventoryId })
            Inventory.RefreshItemsAsync(receiver, [inventoryId], gameId: null, CancellationToken.None).Detach("A gift is missing from the inventory");
        else if (payload is null)
            Inventory.TryReloadCachedInventory(receiver, gameId: null, token).Detach("A gift may be missing from the inventory");
        return payload ?? new OpenGiftPayload();
    }

    /// <summary>After a lost answer, looks among the latest gifts whether this one was opened anyway.</summary>
    private static async Task<OpenGiftPayload?> FindOpened(string giftId, CancellationToken token)
    {
        var history = await Services.GiftsService.GiftHistory(GiftsService.GiftDirection.Receiving, GiftsService.RecentGifts, cursor: null, token);
        // Null if the history fails to load or the gift is not among the latest ones as opened.
        return history?.GiftPages.Find(gift => gift.GiftId == giftId && gift.State == GiftsService.GiftState.Opened) is { } opened
            ? new OpenGiftPayload { Success = true, GiftItem = opened.GiftItem }
            : null;
    }

    /// <summary>
    /// Checks after a lost answer whether the gift was sent anyway: then the inventory holds one item less, and the gift is the first in the history.
    /// </summary>
    private static async Task<GiveGiftPayload> FindOutWhetherGiven(string giver, string? receiver, string entryId, uint piecesBefore, CancellationToken token)
    {
        // Awaited, unlike the other refreshes, because the comparison below needs the new count.
        await Inventory.RefreshItemsAsync(giver, [entryId], gameId: null, token);
        // With 3 pieces before, 3 left means that nothing was given; 2 left, or no entry at all,
        // leads on to the history.
        if (await Inventory.GetSpecificInventoryItemsAsync(giver, [entryId], gameId: null, token) is [var left] && (left.InventoryRelation?.Count ?? 1) >= piecesBefore)
            return new GiveGiftPayload();

        // The thing has left the inventory. A history that does not come must not make the giver believe that his gift was not sent.
        var history = await Retry.UntilAnswered(() => Services.GiftsService.GiftHistory(GiftsService.GiftDirection.Giving, pageSize: 1, cursor: null, token), token);
        // The single newest gift must match both entry and receiver; otherwise Success is false.
        var gift = history.GiftPages.Find(newest => newest.InventoryItemId == entryId && newest.ReceiverProfileId == receiver);
        return new GiveGiftPayload { Success = gift is not null, Gift = gift };
    }
}
