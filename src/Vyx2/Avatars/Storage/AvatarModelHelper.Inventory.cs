/*
 * Swaps the stored items of an avatar for the matching ones in its owner's inventory, and fills
 * gaps with the first suitable item found there. LoadModelFromProfileId awaits ReplaceItemModels
 * before it marks the model as completed and caches it. An avatar without a skin colour is first
 * repaired by FixAvatarModelWithInventoryItems, and then its worn items are matched as usual.
 */
using Zephra.Net;
using Zephra.Shops;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Avatars;

public static partial class AvatarModelHelper
{
    /// <summary>Replaces the stored copies that an avatar wears with the items from its owner's inventory.</summary>
    public static async Task ReplaceItemModels(string profileId, VyxAvatarModel model, CancellationToken token)
    {
        var inventory = await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(profileId, tagIds: null, gameId: null, token);
        // Copied before the model changes, so the loop below neither enumerates a changing
        // collection nor looks up items that the repair has added.
        IVyxAvatarItemModel[] worn = [.. model.GetItems()];

        if (model.SkinColorItem is not { } skin)
            FixAvatarModelWithInventoryItems(model, inventory);
        else
            model.AddItem(Owned(skin, "SkinColor") ?? First<VyxAvatarSkinColorItemRelation>(inventory));

        // A nail colour that is missing from the inventory is not logged, unlike a skin colour or
        // another item.
        if (model.NailColorItem is { } nails)
            model.AddItem(Owned(nails, warnAs: null));
        foreach (var item in worn)
            model.AddItem(Owned(item, "Item"));

        IVyxAvatarItemModel? Owned(IVyxAvatarItemModel stored, string? warnAs)
        {
            // The cast gives null if the entry found is no avatar item, so that case is treated
            // and logged like a missing one.
            var owned = inventory.FirstOrDefault(item => item.InventoryRelation?.Id == stored.InventoryId) as IVyxAvatarItemModel;
            if (owned is null && warnAs is not null)
                Log.Warning($"{warnAs} (with inventory id: {stored.InventoryId}) for avatar could not be found in the inventory of profile (id: {profileId})");
            return owned;
        }
    }

    /// <summary>Gives an avatar a skin colour from its owner's inventory, and adds missing parts of the head.</summary>
    public static void FixAvatarModelWithInventoryItems(VyxAvatarModel model, IReadOnlyList<IItemRelation> inventoryItems)
    {
        AddMissing<VyxAvatarJawItemRelation>(TypeJaw);
        model.AddItem(First<VyxAvatarSkinColorItemRelation>(inventoryItems));
        AddMissing<VyxAvatarEyesItemRelation>(TypeEyes);
        AddMissing<VyxAvatarNoseItemRelation>(TypeNose);
        AddMissing<VyxAvatarMouthItemRelation>(TypeMouth);
        AddMissing<VyxAvatarHairItemRelation>(TypeHair);

        void AddMissing<T>(string type)
            where T : VyxAvatarItemRelation
        {
            // A part that is already worn stays, whereas the skin colour above is added without
            // such a check.
            if (model.GetItemByType(type) is null)
                model.AddItem(First<T>(inventoryItems));
        }
    }

    private static T? First<T>(IReadOnlyList<IItemRelation> items)
        where T : VyxAvatarItemRelation => items.OfType<T>().FirstOrDefault();
}
