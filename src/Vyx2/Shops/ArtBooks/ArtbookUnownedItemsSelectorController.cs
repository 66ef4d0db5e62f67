using Vyx2.Analytics;
using Vyx2.Creations;
using Vyx2.UI;

namespace Vyx2.Shops;

/// <summary>Before a page is published: finds what its player would have to buy, and lets him buy or remove it.</summary>
public class ArtbookUnownedItemsSelectorController
{
    private const string HeadlineLocalizeKey = "VYX2_SHOP_BUYORREMOVE";

    /// <summary>Raised once, when the list was closed.</summary>
    public event UnownedItemsSelector.CloseEvent? OnClosed;

    protected virtual string LayoutContainerID => "30041608-2aae-4442-a095-28cf47e108d4";

    protected List<UGCElement> UnownedUGCElements { get; } = [];

    protected List<AvatarAnimationModel> UnownedAnimations { get; } = [];

    /// <summary>What an avatar holds never has to be bought, since only owned things are offered for it.</summary>
    public virtual bool CheckForUnownedItems()
    {
        UnownedUGCElements.Clear();
        UnownedAnimations.Clear();
        foreach (var element in ElementsOnPage())
        {
            if (element is AvatarElement avatar)
                UnownedAnimations.AddRange(((AvatarAnimationModel[])[avatar.Mood, avatar.Emote]).Where(animation => IsToBuy(animation.ItemRelation)));
            else if (element.GetModel() is { IsStarterItem: false } model && IsToBuy(model.ItemRelation))
                UnownedUGCElements.Add(element);
        }

        return UnownedUGCElements.Count + UnownedAnimations.Count > 0;
    }

    /// <param name="onClosed">Hears whether something is still unowned.</param>
    public void Show(UnownedItemsSelector.CloseEvent onClosed)
    {
        OnClosed += onClosed;
        DeleteArtbookElementButton.Instance?.ForceToAlwaysBeInactive(true);
        Setup();
    }

    protected static IEnumerable<UGCElement> ElementsOnPage()
    {
        for (var elements = ArtBookEditor.Instance!.GetElementEnumerator(); elements.MoveNext();)
        {
            if (elements.Current.IsAlive())
                yield return elements.Current;
        }
    }

    protected virtual void DeleteUGCElement(UGCElement element) => ArtBookEditor.Instance!.DeleteElement(element);

    /// <summary>Avatars that have used it stand as they did before.</summary>
    protected virtual void OnAnimationRemoved(VYXItemRelation itemRelation)
    {
        foreach (var avatar in ElementsOnPage().OfType<AvatarElement>())
        {
            var (usesMood, usesEmote) = (avatar.Mood.ItemRelation == itemRelation, avatar.Emote.ItemRelation == itemRelation);
            if (usesMood)
                avatar.ResetMood();
            if (usesEmote)
                avatar.ResetEmote();
            if (usesMood || usesEmote)
                avatar.UpdateAnimations();
        }
    }

    protected static bool IsToBuy(VYXItemRelation? item) => item?.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false) == true;

    private static void Deselect() => ArtBookEditor.Instance?.Deselect();

    private void Setup()
    {
        ClickBlocker.Show();
        var items = UnownedUGCElements.Select(element => element.GetModel()!.ItemRelation).Concat(UnownedAnimations.Select(animation => animation.ItemRelation));
        var selector = UnownedItemsSelector.Open(
            typeof(UnownedItemsRendererFactory),
            ArtBookEditorUI.Instance!.Ui.Part(LayoutContainerID).RectTransform,
            [.. items.OfType<VYXItemRelation>().Distinct().Where(item => !item.HasTagId(ItemTags.Player) && !item.HasTagId(ItemTags.Free)).Select(item => new ItemSelectorModel(item, canBeRemoved: true))],
            (item, _) => OnItemRemoved(item),
            (shopItems, ownedItems, _, _) => OnItemsBought(shopItems, ownedItems),
            OnSelectorClosed,
            HeadlineLocalizeKey,
            new UnownedItemsSelectorQuillfenTracker(nameof(QuillfenFeatureName.buy_or_remove), nameof(QuillfenFeatureName.artbook_editor)));
        (selector.AutoCloseWhenNoMoreUnownedItemsInList, selector.RemoveItemFromListWhenRemoved) = (true, true);
        selector.OnBuyButtonOrBuyAllButtonClicked += Deselect;
        ClickBlocker.Hide();
    }

    private void OnItemRemoved(VYXItemRelation itemRelation)
    {
        if (itemRelation is MoodItemRelation or EmoteItemRelation)
        {
            OnAnimationRemoved(itemRelation);
        }
        else
        {
            foreach (var element in ArtbookShopController.Instance!.GetUGCElements(itemRelation).Reverse())
                DeleteUGCElement(element);
        }

        Deselect();
    }

    private void OnItemsBought(IReadOnlyList<VYXItemRelation> shopItems, IReadOnlyList<VYXItemRelation> ownedItems)
    {
        foreach (var (listed, owned) in shopItems.Zip(ownedItems))
        {
            if (owned is MoodItemRelation or EmoteItemRelation)
                UnownedAnimations.FindAll(animation => animation.ItemRelation?.ItemId == owned.ItemId).ForEach(animation => animation.ItemRelation = owned);
            else
                ArtbookShopController.Instance!.SwapItemRelation(listed, owned);
        }

        ArtBookEditor.Instance?.KeepPurchase();

        Deselect();
    }

    private void OnSelectorClosed(bool listStillContainsUnownedItems)
    {
        DeleteArtbookElementButton.Instance?.ForceToAlwaysBeInactive(false);
        (var closed, OnClosed) = (OnClosed, null);
        closed?.Invoke(listStillContainsUnownedItems);
    }
}
