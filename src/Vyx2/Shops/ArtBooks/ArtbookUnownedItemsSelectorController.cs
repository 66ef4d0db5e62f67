/*
 * Collects the unowned items of the page in IsAnythingMissing, which must finish before Show,
 * because Show lists what it found. While the list is open, elements cannot be deleted in the
 * usual way. Removing an item takes it off the avatars and the page, and buying one replaces the
 * listed relation with the owned one wherever it is used. Closing the list lifts the restriction
 * and passes the result to the caller.
 */
using Vyx2.Analytics;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.UI;

namespace Vyx2.Shops;

/// <summary>Before a page is published, finds the items on it that the player does not own, and lets him buy or remove them.</summary>
public class ArtbookUnownedItemsSelectorController
{
    private const string HeadlineLocalizeKey = "VYX2_SHOP_BUYORREMOVE";

    /// <summary>Raised once, when the list of unowned items is closed.</summary>
    public event UnownedItemsSelector.CloseEvent? OnClosed;

    protected virtual string LayoutContainerID => "30041608-2aae-4442-a095-28cf47e108d4";

    /// <summary>
    /// Filled by IsAnythingMissing and read by Setup; empty until then, which would give an empty
    /// list.
    /// </summary>
    private IReadOnlyList<VYXItemRelation> missing = [];

    private static IEnumerable<AvatarElement> Avatars => ArtBookEditor.Instance!.AllElements().OfType<AvatarElement>();

    /// <summary>The animations and hand-held items that the avatars use.</summary>
    protected virtual IEnumerable<AvatarAnimationModel> Animations =>
        Avatars.SelectMany(avatar => (AvatarAnimationModel?[])[avatar.Mood, avatar.Emote, avatar.Carriable]).OfType<AvatarAnimationModel>();

    public async Task<bool> IsAnythingMissing(CancellationToken token)
    {
        var page = ArtBookEditor.Instance!.Document!;
        // The callback lets the shop swap a listed relation for the player's own one when the
        // search comes across it.
        missing = await Belongings.FindMissing(DocumentThings.In(page, (listed, own) => ArtbookShopController.Instance?.SwapItemRelation(listed, own)), token);
        return missing.Count > 0;
    }

    /// <param name="onClosed">Called when the list is closed; its argument tells whether unowned items are left.</param>
    public void Show(UnownedItemsSelector.CloseEvent onClosed)
    {
        OnClosed += onClosed;
        SetDeletable(false);
        Deselect();
        Setup();
    }

    protected virtual void DeleteUGCElement(UGCElement element) => ArtBookEditor.Instance!.Withdraw(element);

    /// <summary>Resets the avatars that used the removed animation or held the removed item.</summary>
    protected virtual void OnAnimationRemoved(VYXItemRelation itemRelation)
    {
        foreach (var avatar in Avatars)
        {
            // Both are read before either is reset, so an avatar that used the item is updated
            // once, after both resets.
            var (usesMood, usesEmote) = (avatar.Mood.ItemRelation == itemRelation, avatar.Emote.ItemRelation == itemRelation);
            if (usesMood)
                avatar.ResetMood();
            if (usesEmote)
                avatar.ResetEmote();
            if (usesMood || usesEmote)
                avatar.UpdateAnimations();
            if (avatar.Carriable?.ItemRelation == itemRelation)
                avatar.SetCarriable(null);
        }
    }

    /// <summary>
    /// Works on two switches with the opposite sense: false forces the delete button to be inactive
    /// and makes the editor keep its elements.
    /// </summary>
    private static void SetDeletable(bool value)
    {
        DeleteArtbookElementButton.Instance?.ForceToAlwaysBeInactive(!value);
        ArtBookEditor.Instance?.KeepsElements = !value;
    }

    private static void Deselect() => ArtBookEditor.Instance?.Deselect();

    private void Setup()
    {
        ClickBlocker.Show();
        var selector = UnownedItemsSelector.Open(
            typeof(UnownedItemsRendererFactory),
            ArtBookEditorUI.Instance!.Ui.Part(LayoutContainerID).RectTransform,
            [.. missing.Select(item => new ItemSelectorModel(item, canBeRemoved: true))],
            (item, _) => OnItemRemoved(item),
            (shopItems, ownedItems, _) => OnItemsBought(shopItems, ownedItems),
            OnSelectorClosed,
            HeadlineLocalizeKey,
            new UnownedItemsSelectorQuillfenTracker(nameof(QuillfenFeatureName.buy_or_remove), nameof(QuillfenFeatureName.artbook_editor)));
        (selector.AutoCloseWhenNoMoreUnownedItemsInList, selector.RemoveItemFromListWhenRemoved) = (true, true);
        selector.OnBuyButtonOrBuyAllButtonClicked += Deselect;
        ClickBlocker.Hide();
    }

    /// <summary>
    /// Removes every use of the item, not just one. Moods, emotes and hand-held items are reset on
    /// the avatars, garments are taken off, and elements made from the item are withdrawn from the
    /// page.
    /// </summary>
    private void OnItemRemoved(VYXItemRelation itemRelation)
    {
        if (itemRelation is MoodItemRelation or EmoteItemRelation or CarriableItemRelation)
            OnAnimationRemoved(itemRelation);
        if (itemRelation is IVyxAvatarItemModel garment)
            Avatars.ToList().ForEach(avatar => avatar.GetAvatarModel()?.RemoveItems([garment]));
        // ToList takes a copy first, because deleting elements changes the collection that is
        // being searched. Reverse deletes the last element first.
        foreach (var element in ArtBookEditor.Instance!.AllElements().Where(element => element.GetModel()?.ItemRelation == itemRelation).Reverse().ToList())
            DeleteUGCElement(element);

        Deselect();
    }

    /// <summary>
    /// The lists are paired by position, so shopItems[0] must be the offer for ownedItems[0]. Zip
    /// ignores surplus entries of the longer list.
    /// </summary>
    private void OnItemsBought(IReadOnlyList<VYXItemRelation> shopItems, IReadOnlyList<VYXItemRelation> ownedItems)
    {
        foreach (var (listed, owned) in shopItems.Zip(ownedItems))
        {
            // Matched by ItemId, because the animation still holds a different relation object,
            // the one that was for sale.
            foreach (var animation in Animations.Where(animation => animation.ItemRelation?.ItemId == owned.ItemId).ToList())
                animation.ItemRelation = owned;
            foreach (var avatar in Avatars.Select(avatar => avatar.GetAvatarModel()).OfType<VyxAvatarModel>())
            {
                // Only avatars that already wear the listed garment receive the owned one.
                if (listed is IVyxAvatarItemModel garment && avatar.ContainsItem(garment))
                    avatar.AddItem((IVyxAvatarItemModel)owned);
            }

            ArtbookShopController.Instance!.SwapItemRelation(listed, owned);
        }

        ArtBookEditor.Instance?.KeepPurchase();

        Deselect();
    }

    /// <summary>
    /// The handlers are taken out of OnClosed before they are called. Each is therefore called
    /// once, and one that calls Show again registers for the next closing instead of being lost.
    /// </summary>
    private void OnSelectorClosed(bool listStillContainsUnownedItems)
    {
        SetDeletable(true);
        (var closed, OnClosed) = (OnClosed, null);
        closed?.Invoke(listStillContainsUnownedItems);
    }
}
