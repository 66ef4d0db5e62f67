using Engine;
using Engine.Animation;
using Vyx2.Account;
using Vyx2.Rewards;
using Vyx2.Social;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Each tap waits for the box to come to rest.</summary>
    public Player UnwrapsTheGift()
    {
        for (var tap = 0; tap < 3; tap++)
        {
            var bumps = tap;
            Finds(() => Managers.UIManager.GetFirstInstanceOf<OpenGiftBoxPopup>()?.GetInChildren<Animator>() is { IsInitialised: true } box &&
                box.GetInteger(OpenGiftPopupBase.TapCount) == bumps).Clicks("gift box");
        }

        return this;
    }

    /// <summary>As his program believes, which need not be what the backend knows.</summary>
    public Player Has(int pieces, string itemId) => Finds(
        () => OwnThings() is { IsCompletedSuccessfully: true } owned &&
            owned.Result.Where(item => item.Item.Id == itemId).Sum(item => item.InventoryRelation!.Count ?? 1) == pieces,
        $"that he has {pieces} of {itemId}");

    public Player GivesAway(string itemId, string receiverId) => Does(async () =>
        await Services.Require<IManagedGiftsService>().GiveGift(receiverId, (await OwnThings()).First(item => item.Item.Id == itemId), "", "", default));

    private static Task<IReadOnlyList<IItemRelation>> OwnThings() =>
        Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, null, null, default);
}
