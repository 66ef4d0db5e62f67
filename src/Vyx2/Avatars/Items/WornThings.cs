using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Lists the items that an avatar wears, in the form that <see cref="Belongings"/> needs.</summary>
public static class WornThings
{
    private const string ClothesShop = "shop_vyx2_clothes";
    private const int MostAlike = 100;

    /// <summary>Returns what the avatar wears. Stored copies that the player never owned are replaced by the shop's items, with a price.</summary>
    public static IEnumerable<ShownThing> Of(VyxAvatarModel avatar)
    {
        foreach (var item in avatar.GetAllItems())
        {
            if (item is VYXItemRelation relation)
                yield return new ShownThing(relation, Wear);
            else if (item is SimpleVyxAvatarItemModel { InventoryId: null or "", Asset.Length: > 0 } stored && !stored.HasTagId(ItemTags.Free))
                yield return new ShownThing(token => Exchange(stored, token), Wear);
        }

        void Wear(VYXItemRelation own) => avatar.AddItem(own as IVyxAvatarItemModel);

        async Task<VYXItemRelation?> Exchange(SimpleVyxAvatarItemModel stored, CancellationToken token)
        {
            if (await FindForSale(stored, token) is not { } listed)
                return null;

            TakeLook(listed, stored);
            if (avatar.ContainsItem(stored))
                Wear(listed);
            return listed;
        }
    }

    /// <summary>Finds the shop's item for a stored copy. An item that is not sold has no price, and can only be taken off.</summary>
    private static async Task<VYXItemRelation?> FindForSale(SimpleVyxAvatarItemModel stored, CancellationToken token)
    {
        var shop = await Services.Require<IManagedShopService>().LookUpShop(ClothesShop, gameId: null, token);
        var alike = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, stored.TagIds, page: 1, MostAlike, token);
        return (alike.FirstOrDefault(listed => listed.Item.Id == stored.ItemId)
            ?? (await Services.Require<IManagedItemDescriptionService>().GetItemRelationsAsync([stored.ItemId ?? stored.Asset!], token)).FirstOrDefault()) as VYXItemRelation;
    }

    /// <summary>Gives an item the colours and sizes of a stored copy.</summary>
    public static void TakeLook(VYXItemRelation item, SimpleVyxAvatarItemModel stored)
    {
        if (stored.Colors.Count > 0)
            item.Colors = stored.Colors;
        if ((item, stored) is (IAdjustableContentWithSize sized, IAdjustableContentWithSize size))
            sized.Size = size.Size;
        if ((item, stored) is (IAdjustableContentWithSpacing spaced, IAdjustableContentWithSpacing spacing))
            spaced.Spacing = spacing.Spacing;
        if ((item, stored) is (IAdjustableContentWithAngle turned, IAdjustableContentWithAngle angle))
            turned.Angle = angle.Angle;
    }
}
