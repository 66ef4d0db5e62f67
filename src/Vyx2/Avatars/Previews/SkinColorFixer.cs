/*
 * Looks up the avatar's visible colour among the creator shop's skin listings, then takes the
 * matching item from the player's inventory or, if it is not there, buys the listing. The item
 * found is put on the model that was passed in, and saving that model is left to the caller. When
 * the result is false, the model is unchanged.
 */
using System.Numerics;
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Replaces a skin colour that the player does not own with the same colour from the avatar creator's shop, which he then owns.</summary>
public static class SkinColorFixer
{
    private const string CreatorShop = "shop_vyx2_avatarcreator";
    private const int PageSize = 100;
    /// <summary>
    /// Compared with the squared distance over four components, so the colours may lie about
    /// 0.00001 apart. A difference of 0.001 in one component gives 0.000001, which is no match.
    /// </summary>
    private const float SameSquaredColor = 9.9999994e-11f;

    /// <summary>Returns true if the avatar got an owned skin colour. Avatars without items are skipped: they only replace unreadable ones.</summary>
    public static async Task<bool> FixSkinColor(VyxAvatarModel avatarModel, CancellationToken token)
    {
        // An inventory id marks the colour as owned already. An avatar without a skin colour item
        // passes this check, and is then matched by the default colour.
        if (Current.Profile?.Id is not { } profileId || avatarModel.GetItemCount() == 0 || !string.IsNullOrEmpty(avatarModel.SkinColorItem?.InventoryId))
            return false;

        var color = avatarModel.SkinColor;
        if (await FindListing(color, token) is not { } listed)
        {
            var shown = FormattableString.Invariant($"RGBA({color.R:F3}, {color.G:F3}, {color.B:F3}, {color.A:F3})");
            Report.Error($"The skin colour {shown} of an avatar is none that the game offers");
            return false;
        }

        var owned = (await GetInventorySkinColors(profileId)).FirstOrDefault(item => item.Item.Id == listed.Item.Id) ?? await Buy(profileId, listed);
        // After a failed purchase this adds null, which AddItem ignores, so the old colour stays
        // on.
        avatarModel.AddItem(owned as IVyxAvatarItemModel);
        return owned is not null;
    }

    public static Task<IReadOnlyList<IItemRelation>> GetInventorySkinColors(string profileId) =>
        Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(profileId, [ItemTags.Skin], gameId: null, CancellationToken.None);

    private static async Task<IItemRelation?> FindListing(Color color, CancellationToken token)
    {
        var shop = await Services.Require<IManagedShopService>().LookUpShop(CreatorShop, gameId: null, token);
        var listings = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop!.Id!, [ItemTags.Skin], 1, PageSize, CancellationToken.None);
        return listings.FirstOrDefault(
            item => item is IVyxAvatarSkinColorItem skin && Vector4.DistanceSquared(skin.SkinColor.ToVector(), color.ToVector()) < SameSquaredColor);
    }

    /// <summary>
    /// Returns null if the purchase yields nothing or throws a PurchaseException, and reports both;
    /// other exceptions reach the caller. The caller's token plays no part here, so cancelling it
    /// does not interrupt a purchase.
    /// </summary>
    private static async Task<IItemRelation?> Buy(string profileId, IItemRelation listed)
    {
        var failure = $"VYX2AvatarPreview.FixSkinColor - Failed to buy skin color listing, id: '{listed.Listing?.Id}'";
        try
        {
            if (await Services.Require<IManagedPurchaseService>().PurchaseItemsAsync(profileId, [listed], gameId: null, CancellationToken.None) is [var bought, ..])
                return bought;

            Report.Error(failure);
        }
        catch (PurchaseException e)
        {
            Report.Exception(e, failure);
        }

        return null;
    }
}
