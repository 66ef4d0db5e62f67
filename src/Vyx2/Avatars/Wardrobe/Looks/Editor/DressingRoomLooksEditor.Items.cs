/*
 * Puts shop items into the look and takes them out again. A click goes through Use, which waits
 * until the look is ready and then calls one method for each tag of the item; Remove goes the
 * other way, back to a default or to the player's last own background. Mood, emote and hand-held
 * item are stored in Pose, while background, effect and stickers belong to LooksViewer. Work is
 * started with the token of the current visit, which Hide cancels. After a purchase, the items in
 * the look are exchanged for the bought copies.
 */
using Vyx2.Creations;
using Vyx2.Shops;

namespace Vyx2.Avatars;

public sealed partial class DressingRoomLooksEditor
{
    /// <summary>The last background of the player's own; null for the one with which each look begins.</summary>
    private VYXItemRelation? ownBackground;

    /// <summary>The items in the look that can have a price. Hand-held items cannot, because only their owners can choose them.</summary>
    private IEnumerable<VYXItemRelation> ItemsInUse =>
        new[] { LooksViewer.GetBackgroundElement()?.GetModel()?.ItemRelation, Pose.Mood.ItemRelation, Pose.Emote.ItemRelation, LooksViewer.GetEffectElement()?.GetModel()?.ItemRelation }
            .Concat(StickerModels.Select(sticker => sticker.ItemRelation)).OfType<VYXItemRelation>();

    /// <summary>Adds the clicked item to the look. An item with several tags is used in several ways.</summary>
    public void OnShopItemClicked(VYXItemRelation? item)
    {
        // Hide cancels this token, so a click that still waits for the look to load is dropped
        // when the panel goes away.
        if (item is not null)
            Use(item, visit.Token).Detach("A thing was not put into the look");
    }

    public void ResetBackground() => SetBackground(BG, item: null, visit.Token).Detach("A look keeps its background");

    /// <summary>
    /// Changes only the pose. OnResetLook and ChooseMood call UpdateAvatarAnimation afterwards to
    /// make the avatar follow.
    /// </summary>
    public void ResetMood()
    {
        Pose.Mood = AvatarAnimationModel.Exchange(Pose.Mood, new AvatarMoodModel { Name = DefaultMood });
        Pose.MoodAnimationState = DressingRoomLooksViewer.Idle;
    }

    public void ResetEmote() => SetEmote(null);

    public void ResetCarriable() => SetCarriable(null);

    public void ResetEffect() => LooksViewer.SetEffect(null, visit.Token).Detach("A look keeps its effect");

    /// <summary>Removes the items that the player does not own.</summary>
    public Task ResetUnownedItems()
    {
        // The list is copied first, because Remove changes the models that ItemsInUse reads while
        // it is enumerated.
        foreach (var item in ItemsInUse.Where(item => item.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false)).ToList())
            Remove(item);
        // Background and effect are replaced by detached tasks, which may still be running when
        // the caller gets this completed task.
        return Task.CompletedTask;
    }

    /// <summary>
    /// An empty name means that no animation is set, so it matches no item, not even one whose
    /// asset is empty.
    /// </summary>
    private static bool IsShown(AvatarAnimationModel? animation, VYXItemRelation item) => !string.IsNullOrEmpty(animation?.Name) && animation.Name == item.Asset;

    private async Task Use(VYXItemRelation item, CancellationToken token)
    {
        // What is chosen while the look still loads is a change, and no part of what it begins with.
        await App.Loop.Until(() => isReady, token);
        if (item.HasTagId(ItemTags.Background))
        {
            // A background without an item gives null, an owned or free one is remembered, and an
            // unowned one leaves the field alone. If the player owns A and then tries the unowned
            // B and C, the field still holds A, and removing C brings A back.
            if (LooksViewer.GetBackgroundElement()?.GetModel() is { } former && former.ItemRelation?.IsOwnedOrFree() != false)
                ownBackground = former.ItemRelation;
            item.Select();
            await SetBackground(item.Asset!, item, token);
        }

        if (item.HasTagId(ItemTags.Mood))
            ChooseMood(item);
        if (item.HasTagId(ItemTags.Emote))
            ChooseEmote(item);
        if (item.HasTagId(ItemTags.Handheld))
            ChooseCarriable(item);
        if (item.HasTagId(ItemTags.Effect))
            await ChooseEffect(item, token);
        if (item.HasTagId(ItemTags.Sticker))
            await AddSticker(item, token);
    }

    private async Task SetBackground(string asset, VYXItemRelation? item, CancellationToken token)
    {
        // Skips the work if this picture is already there. While a background is loading the
        // request goes ahead even for the same key, since the load under way may end with another
        // picture.
        if (!LooksViewer.IsLoadingBackground && (LooksViewer.GetBackgroundElement()?.GetModel() as SpriteElementModel)?.GraphicsKey == asset)
            return;

        await LooksViewer.SetBackground(asset, token, item);
        // The camera's limits come from the background element, so they are set again once the new
        // one is there.
        SetBackgroundBounds();
    }

    private void ChooseMood(VYXItemRelation item)
    {
        item.Select();
        // A mood takes the place of any emote. While an emote has a name, ToggleAnimation does not
        // switch between standing and walking.
        ResetEmote();
        // Must be tested before Pose.Mood is exchanged below. A click on the mood already shown
        // lets a walking avatar walk on; another mood starts in Idle.
        if (!IsShown(Pose.Mood, item))
            Pose.MoodAnimationState = DressingRoomLooksViewer.Idle;
        Pose.Mood = AvatarAnimationModel.Exchange(Pose.Mood, new AvatarMoodModel { ItemRelation = item });
        LooksViewer.UpdateAvatarAnimation();
    }

    private void ChooseEmote(VYXItemRelation item)
    {
        // A second click on the shown emote gives null here, and SetEmote then clears it.
        SetEmote(SelectUnless(IsShown(Pose.Emote, item), item));
        LooksViewer.UpdateAvatarAnimation();
    }

    private void ChooseCarriable(VYXItemRelation item)
    {
        SetCarriable(SelectUnless(IsShown(Pose.Carriable, item), item));
        LooksViewer.UpdateCarriableAnimation();
    }

    private async Task ChooseEffect(VYXItemRelation item, CancellationToken token)
    {
        SelectUnless(LooksViewer.GetEffectElement()?.GetEffectElementModel().AssetKey == item.Asset, item);
        await LooksViewer.SetEffect(item.Asset, token, item);
    }

    /// <summary>Selects the item and returns it. If the look shows the item already, deselects it and returns null, so that it is removed.</summary>
    private static VYXItemRelation? SelectUnless(bool isShown, VYXItemRelation item)
    {
        if (!isShown)
        {
            item.Select();
            return item;
        }

        item.Deselect();
        return null;
    }

    /// <summary>
    /// No item gives an empty model and not null, because ToggleAnimation reads Pose.Emote.Name
    /// without a null check.
    /// </summary>
    private void SetEmote(VYXItemRelation? item) =>
        Pose.Emote = AvatarAnimationModel.Exchange(Pose.Emote, item is null ? new AvatarEmoteModel() : new AvatarEmoteModel { ItemRelation = item });

    private void SetCarriable(VYXItemRelation? item) =>
        Pose.Carriable = AvatarAnimationModel.Exchange(Pose.Carriable, item is null ? new AvatarCarriableModel() : new AvatarCarriableModel { ItemRelation = item });

    /// <summary>Replaces the shop's items in the look with the player's own copies.</summary>
    private void OnPurchaseSuccess(PurchaseSuccessEvent e)
    {
        foreach (var owned in e.OwnedItems.OfType<VYXItemRelation>())
        {
            foreach (var element in LooksViewer.GetModel<UGCModel>()?.Elements ?? [])
            {
                // Compares ids, since the bought copy is another object than the shop's item. If a
                // sticker is in the look three times, one purchase updates all three elements.
                if (element.ItemRelation?.ItemId == owned.ItemId)
                    element.Model = owned;
            }

            // The hand-held item is left out, as it cannot be bought here.
            foreach (var animation in (AvatarAnimationModel?[])[Pose.Mood, Pose.Emote])
            {
                if (animation?.ItemRelation?.ItemId == owned.ItemId)
                    animation!.ItemRelation = owned;
            }
        }

        // Runs after the exchange, so that ItemsInUse yields the bought copies and these are
        // marked as used.
        foreach (var item in ItemsInUse)
            item.IsUsed = true;
        KeepPurchase();
    }

    private void Remove(VYXItemRelation item)
    {
        // Without an own background the look returns to BG, which has no item.
        if (item.HasTagId(ItemTags.Background))
            SetBackground(ownBackground?.Asset ?? BG, ownBackground, visit.Token).Detach("A look keeps its background");
        else if (item.HasTagId(ItemTags.Mood))
            ResetMood();
        else if (item.HasTagId(ItemTags.Emote))
            ResetEmote();
        else if (item.HasTagId(ItemTags.Handheld))
            ResetCarriable();
        else if (item.HasTagId(ItemTags.Effect))
            ResetEffect();
        else if (item.HasTagId(ItemTags.Sticker))
            ResetSticker(item);
    }
}
