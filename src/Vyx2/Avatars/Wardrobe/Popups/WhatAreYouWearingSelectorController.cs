using Vyx2.Analytics;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Lists the items that the avatar wears, and changes the avatar when the player buys, removes or puts back an item.</summary>
/// <param name="avatarPreview">The preview of the avatar, which remembers the original outfit.</param>
/// <param name="onClosed">Called once for each successful call of <see cref="Show"/>, even if no list could be opened.</param>
public sealed class WhatAreYouWearingSelectorController(SkeletalAvatarPreview avatarPreview, UnownedItemsSelector.CloseEvent? onClosed = null)
{
    private UnownedItemsSelector.CloseEvent? closed = onClosed;
    private UnownedItemsSelector? itemSelector;
    private CancellationTokenSource? showing;

    /// <summary>Whether the list is open or loading.</summary>
    public bool IsEnabled => showing is not null || itemSelector is not null;

    public static bool CanBeRemoved(IVyxAvatarItemModel item) => !item.HasAnyType(AvatarContentConstants.UnremovableProperties);

    public static List<ItemSelectorModel> SortItemsToBuy(IEnumerable<ItemSelectorModel> models) =>
        [.. models.OrderBy(model => model.IsOwned).ThenByDescending(model => model.CanBeRemoved)];

    public void Show()
    {
        if (!IsEnabled)
            ShowItemSelector(showing = new CancellationTokenSource()).Detach("What the avatar wears could not be listed");
    }

    public void Close()
    {
        if (!IsEnabled)
            return;

        var (fetching, selector) = (showing, itemSelector);
        showing = null;
        fetching?.Cancel();
        selector?.Cancel();
        OnClosed(VyxAvatarModel.Active?.GetAllItems().Exists(item => item is VYXItemRelation relation && !relation.IsOwnedOrFree()) == true);
    }

    public void Destroy()
    {
        closed = null;
        Close();
    }

    private static async Task<IEnumerable<ItemSelectorModel>> GetModelsForItemsSelector(VyxAvatarModel avatar, CancellationToken token)
    {
        var fetched = await Task.WhenAll(avatar.GetAllItems().OfType<SimpleVyxAvatarItemModel>().Select(item => item.GetItemRelation(token)));
        var worn = avatar.GetAllItems();
        return fetched.OfType<VYXItemRelation>().Concat(worn.OfType<VYXItemRelation>())
            .Select(item => new ItemSelectorModel(item, worn.Find(one => one.ItemId == item.ItemId) is { } match && CanBeRemoved(match)) { LeadsToAdjusting = true });
    }

    private async Task ShowItemSelector(CancellationTokenSource own)
    {
        try
        {
            // The avatar can be clicked before its screen has loaded. The current shop may then still belong to the previous screen.
            if (Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>() is null || Managers.UIManager.GetInstance(WardrobeLayout.PopupContainer) is null)
                Log.Info("WhatAreYouWearingSelectorController::ShowItemSelector - There is no ShopController. The shop is probably not loaded yet");
            else if (VyxAvatarModel.Active is { } avatar)
                CreateItemSelector(SortItemsToBuy(await GetModelsForItemsSelector(avatar, own.Token)));
        }
        finally
        {
            if (showing == own)
            {
                showing = null;
                if (itemSelector is null)
                    OnClosed(listStillContainsUnownedItems: false);
            }
        }
    }

    private void CreateItemSelector(List<ItemSelectorModel> models)
    {
        itemSelector = UnownedItemsSelector.Open(
            typeof(WhatAreYouWearingRendererFactory),
            WardrobeLayout.Find(WardrobeLayout.PopupContainer),
            models,
            OnItemRemoved,
            OnItemsBought,
            OnClosed,
            "VYX2_SHOP_WEARINGNOW",
            new UnownedItemsSelectorQuillfenTracker(nameof(QuillfenFeatureName.what_are_you_wearing), nameof(QuillfenFeatureName.dressing_room)));
        itemSelector.OnItemReAddedCallback += (item, _) => AddAvatarItemModelToAvatar.Add(item);
        itemSelector.SnapshotClicked += (item, _) => item.ToggleSelection();
    }

    /// <summary>Takes the item off. The original one returns if an avatar cannot be without it, such as hair, face parts or skin.</summary>
    private void OnItemRemoved(VYXItemRelation model, bool listStillContainsUnownedItems)
    {
        if (model is not IVyxAvatarItemModel item)
            return;

        VyxAvatarModel.Active?.RemoveItem(item);
        avatarPreview.WearOriginalItemsByTypes([.. item.Types.Intersect(AvatarContentConstants.UnremovableProperties)]);
    }

    private void OnItemsBought(IReadOnlyList<VYXItemRelation> listed, IReadOnlyList<VYXItemRelation> owned, bool listStillContainsUnownedItems)
    {
        avatarPreview.ReplaceUnownedItemsWithBoughtItems(owned);
        foreach (var item in listed)
            FavoritesController.TryRemoveItem(item);
    }

    private void OnClosed(bool listStillContainsUnownedItems)
    {
        itemSelector = null;
        closed?.Invoke(listStillContainsUnownedItems);
    }
}
