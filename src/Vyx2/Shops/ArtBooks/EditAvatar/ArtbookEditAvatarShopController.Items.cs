using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed partial class ArtbookEditAvatarShopController
{
    /// <summary>Sets whether the avatar stands or walks when it plays no emote.</summary>
    /// <param name="state">"idle" or "walk".</param>
    public void UpdateMoodState(string state)
    {
        if (ArtBookEditor.Instance?.TargetUGCElement is not AvatarElement avatar)
            return;

        StopEmote(avatar);
        avatar.SetMoodState(state);
        avatar.ApplyMood();
        if (IsShowing(ItemTags.Emote))
        {
            selectedModel = null;
            Selection.Item = null;
        }

        AvatarElementAnimationEvent.Publish(avatar);
    }

    /// <summary>Ends the avatar's emote. Its cell in the shop must not show it as in use any more.</summary>
    private static void StopEmote(AvatarElement avatar)
    {
        avatar.Emote.ItemRelation?.IsUsed = false;
        avatar.ResetEmote();
    }

    private bool IsShowing(params ReadOnlySpan<string> tagIds)
    {
        foreach (var id in tagIds)
        {
            if ((ShopController.OrNull()?.SelectedCategoryModel?.Category.Settings as TagProviderSettings)?.TagIds.Contains(id) == true)
                return true;
        }

        return false;
    }

    private void OnClickedItem()
    {
        if (Managers.GlobalValuesManager.Get<TargetItemRelation, VYXItemRelation>() is not { } item || !CurrentAvatarElement.IsAlive())
            return;

        SetSelectedModel(item);
        if (item.HasTagId(ItemTags.Mood))
            OnClickedMood(CurrentAvatarElement, item);
        else if (item.HasTagId(ItemTags.Emote))
            OnClickedEmote(CurrentAvatarElement, item);
        else if (item.HasTagId(ItemTags.Handheld))
            OnClickedCarriable(CurrentAvatarElement, item);
        else if (IsShowing(ItemTags.Garment, ItemTags.Body) && item is IVyxAvatarItemModel garment)
            currentAvatarModel?.AddItem(garment);
    }

    private void OnClickedMood(AvatarElement avatar, VYXItemRelation item)
    {
        if (item.Asset == avatar.Mood.Name)
            return;

        avatar.SetMood(new AvatarMoodModel { ItemRelation = item });
        StopEmote(avatar);
        avatar.ApplyMood();
        OnRenderSelected();
    }

    /// <summary>Plays the clicked emote, even if it is the one that was played last.</summary>
    private void OnClickedEmote(AvatarElement avatar, VYXItemRelation item)
    {
        avatar.SetEmote(new AvatarEmoteModel { ItemRelation = item });
        OnRenderSelected();
    }

    /// <summary>Puts the clicked item into the avatar's hand, or takes it away if the avatar already holds it.</summary>
    private void OnClickedCarriable(AvatarElement avatar, VYXItemRelation item)
    {
        var isHeld = avatar.Carriable?.ItemRelation == item;
        if (isHeld)
            item.Deselect();
        avatar.SetCarriable(isHeld ? null : new AvatarCarriableModel { ItemRelation = item });
        OnRenderSelected();
    }

    /// <summary>Replaces the shop's items with the player's own copies in the animations that use them.</summary>
    private void OnItemsPurchased(PurchaseSuccessEvent e)
    {
        if (ArtBookEditor.Instance is not { } editor)
            return;

        var hasChanged = false;
        var inClips = (editor as MovieEditor)?.GetAvatarAnimationsUsedInTheMovie() ?? [];
        foreach (var animation in editor.AllElements().OfType<AvatarElement>().SelectMany(avatar => (AvatarAnimationModel[])[avatar.Mood, avatar.Emote]).Concat(inClips))
        {
            foreach (var bought in e.OwnedItems.OfType<VYXItemRelation>())
            {
                if (animation.ItemRelation is not { } used || used.ItemId != bought.ItemId)
                    continue;

                animation.ItemRelation = bought;
                hasChanged = true;
            }
        }

        if (!hasChanged)
            return;

        editor.KeepPurchase();
        ShopController.OrNull()?.LoadItemsForSelectedCategories().Detach("The things of an avatar were not listed anew");
    }
}
