/*
 * Brings back a look that was kept on this machine. ShowLook calls TakeUpUnsavedWork, which finds
 * the kept data, loads it into LooksViewer and reports whether the editor may go on. Recompose
 * goes through the stored elements and rebuilds outfit, pose, effect, background and stickers. The
 * stored data holds only ids, so FindItem looks up the item for each part before it is put back.
 */
using Vyx2.Creations;
using Vyx2.Rooms;
using Vyx2.Shops;

namespace Vyx2.Avatars;

public sealed partial class DressingRoomLooksEditor
{
    /// <summary>Restores a look from its unsaved data. Items that can no longer be found are left out.</summary>
    internal async Task Recompose(UGCModel kept, CancellationToken token)
    {
        foreach (var element in kept.Elements ?? [])
        {
            switch (element)
            {
                case AvatarElementModel { VyxAvatarModel: { } outfit } pose:
                    await Dress(outfit, token);
                    await TakeUp(pose, token);
                    break;
                case EffectElementModel effect:
                    await LooksViewer.SetEffect(effect.AssetKey, token, await FindItem(effect.InventoryId, effect.ShopListingId, token));
                    break;
                // A background is a sprite that lies exactly at the background's position. A
                // sprite anywhere else falls through to the default case and is restored as a
                // sticker.
                case SpriteElementModel { Type: UGCElementType.Sprite, GraphicsKey: { } picture } background when background.Position == DressingRoomLooksViewer.BackgroundPosition:
                    await SetBackground(picture, await FindItem(background.InventoryId, background.ShopListingId, token), token);
                    break;
                default:
                    await TakeUpSticker(element, token);
                    break;
            }
        }
    }

    /// <summary>Restores the look that the player has neither published nor discarded, if there is one.</summary>
    /// <returns>False if it could not be loaded now. It then stays on this machine, so that he can take it up later.</returns>
    private async Task<bool> TakeUpUnsavedWork(CancellationToken token)
    {
        // Having nothing to restore counts as success, so ShowLook carries on with the fresh look.
        if (UGCManager.FindKept(UGCTypeStrings.Looks) is not { } kept)
            return true;

        try
        {
            await LooksViewer.LoadLocal(kept, token);

            // The avatar can take its pose only after its clothes have loaded.
            await App.Loop.Until(LooksViewer.IsAvatarReady, token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "An unsaved look was not taken up");
            // ShowLook then tells the player and closes the panel, so the kept look is not
            // overwritten by a new one.
            return false;
        }

        return true;
    }

    private static async Task Dress(VyxAvatarModel outfit, CancellationToken token)
    {
        // The clothes go onto the player's active avatar model, not onto a copy for the look.
        var dressed = VyxAvatarModel.Active!;
        List<IVyxAvatarItemModel> items = [];
        foreach (var item in outfit.GetAllItems())
        {
            // Items without an inventory id are taken as they are. The others are looked up again,
            // and those that cannot be found are left off.
            if (string.IsNullOrEmpty(item.InventoryId))
                items.Add(item);
            else if (await item.GetItemRelation(token) is IVyxAvatarItemModel own)
                items.Add(own);
        }

        // Each group is emptied before its stored items are added, so whatever the avatar wore
        // before does not mix with the kept outfit.
        foreach (var types in (IReadOnlyList<string>[])[AvatarContentConstants.BodyParts, AvatarContentConstants.Clothables])
            dressed.RemoveTypesAndAddItems(types, items.Where(item => item.HasAnyType(types)));
        dressed.AddItem(outfit.SkinColorItem);
        dressed.AddItem(outfit.NailColorItem);

        // Gives items that were only tried on their price again.
        await Belongings.FindMissing(WornThings.Of(dressed), token);
    }

    private async Task TakeUp(AvatarElementModel kept, CancellationToken token)
    {
        Pose.MoodAnimationState = kept.MoodAnimationState;
        Pose.Mood = AvatarAnimationModel.Exchange(Pose.Mood, await Link(kept.Mood, token));
        Pose.Emote = AvatarAnimationModel.Exchange(Pose.Emote, await Link(kept.Emote, token));
        // The hand-held item may be missing from the stored pose and then stays null, unlike mood
        // and emote.
        Pose.Carriable = AvatarAnimationModel.Exchange(Pose.Carriable, kept.Carriable is { } held ? await Link(held, token) : null);
    }

    private static async Task<T> Link<T>(T animation, CancellationToken token)
        where T : AvatarAnimationModel
    {
        if (await FindItem(animation.InventoryId, animation.ShopListingId, token) is { } item)
            animation.ItemRelation = item;
        // If no item was found, the animation comes back as it was stored.
        return animation;
    }

    /// <summary>Restores a sticker with its former size and position.</summary>
    private async Task TakeUpSticker(UGCElementModel sticker, CancellationToken token)
    {
        if (await FindItem(sticker.InventoryId, sticker.ShopListingId, token) is not { } item)
            return;

        // Set before the element is created, so that it is built with the item just found.
        sticker.Model = item;
        if (await LooksViewer.CreateWholeElement(sticker, token) is not { } element)
            return;

        item.IsUsed = true;
        RoomContentUtil.SetLayerToSelfAndChildren(element.SceneObject, App.Layers.Number(StickerLayer));
        // Does not go through AddElement, which would put each restored sticker in front and
        // select it.
        Manipulator.AddElements([element]);
    }

    /// <summary>
    /// Null if the stored ids lead to no item. Stickers are then skipped, while a background or
    /// effect is still set from its stored key, without an item.
    /// </summary>
    private static async Task<VYXItemRelation?> FindItem(string? inventoryId, string? listingId, CancellationToken token) =>
        await StoredItem.Find(inventoryId, listingId, token) is { } item ? await Belongings.OwnCopyOf(item, isFree: _ => true, token) : null;
}
