/*
 * Lets a player unwrap, count and give away things; Has and GivesAway both look into his own
 * inventory through OwnThings.
 */
using Vyx2.Account;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Plays;

public sealed partial class Player
{
    public Player UnwrapsTheGift() => Clicks("gift box").Click().Click();

    /// <summary>As his program believes, which need not be what the backend knows.</summary>
    public Player Has(int pieces, string itemId) => Finds(
        () => OwnThings() is { IsCompletedSuccessfully: true } owned &&
            owned.Result.Where(item => item.Item.Id == itemId).Sum(item => item.InventoryRelation!.Count ?? 1) == pieces,
        $"that he has {pieces} of {itemId}");

    /// <summary>
    /// Gives the first of his things with that id, and fails if he has none.
    /// </summary>
    public Player GivesAway(string itemId, string receiverId) => Does(async () =>
        await Services.Require<IManagedGiftsService>().GiveGift(receiverId, (await OwnThings()).First(item => item.Item.Id == itemId), "", "", Guid.NewGuid().ToString(), default));

    /// <summary>
    /// Needs a profile in Current, so it must run inside the player's program.
    /// </summary>
    internal static Task<IReadOnlyList<IItemRelation>> OwnThings() =>
        Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, null, null, default);
}
