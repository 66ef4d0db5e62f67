/*
 * Shows the entries with their total prices, and handles removing, putting back and closing. Setup
 * and SetupComponents can come in either order; both lead to TryInitialize, which fills the list
 * once the screen parts and the models are there. After that, clicks change the entries, Redraw
 * brings the screen in line, and callbacks tell the opener, with a flag for whether unowned items
 * remain. CloseIfDone comes after those callbacks, since closing clears some of them. The buying
 * half of the class shares entries, itemList and IsBuying.
 */
using Vyx2.Quests;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Lists items that the player is using, and lets him buy or remove those that he does not own.</summary>
public sealed partial class UnownedItemsSelector : UILoadable
{
    /// <summary>
    /// Null until models are given, which TryInitialize tells apart from an empty list.
    /// </summary>
    private IReadOnlyList<object>? initialItemModels;
    private Type? rendererFactoryType;
    private string headlineLocalizeKey = "";
    private UnownedItemsSelectorQuillfenTracker? quillfenTracker;
    private UnownedItemRendererEvent? onItemRemovedCallback;
    private ItemsBoughtEvent? onItemsBoughtCallback;
    private CloseEvent? onClosed;
    /// <summary>
    /// Null before SetupComponents and after disposal; TryInitialize and Redraw check it before
    /// they draw.
    /// </summary>
    private ItemList? itemList;
    private ButtonUI buyAllButton = null!;

    /// <summary>Kept separately from the list on the screen, which no longer exists when the callback for closing runs.</summary>
    private List<ItemSelectorModel> entries = [];

    public UnownedItemsSelector() => (ResourceId, Id) = (BasketLayout.ResourceId, BasketLayout.ResourceId);

    public delegate void CloseEvent(bool listStillContainsUnownedItems);

    public delegate void UnownedItemRendererEvent(VYXItemRelation model, bool listStillContainsUnownedItems);

    /// <summary>Both lists have the same order: the shop's item and the player's copy have the same index.</summary>
    public delegate void ItemsBoughtEvent(
        IReadOnlyList<VYXItemRelation> shopItemRelations, IReadOnlyList<VYXItemRelation> ownedItemRelations, bool listStillContainsUnownedItems);

    public event UnownedItemRendererEvent? OnItemReAddedCallback;

    public event UnownedItemRendererEvent? SnapshotClicked;

    /// <summary>Raised when a buy button is clicked, before the purchase is complete.</summary>
    public event Action? OnBuyButtonOrBuyAllButtonClicked;

    public enum PurchaseMode
    {
        Single = 0,
        All = 1,
    }

    /// <summary>
    /// Checked after a removal, a purchase or an arrival, but not when the list is first filled.
    /// </summary>
    public bool AutoCloseWhenNoMoreUnownedItemsInList { get; set; }

    /// <summary>Whether a removed item disappears from the list. If false, it stays and can be put back.</summary>
    public bool RemoveItemFromListWhenRemoved { get; set; }

    /// <summary>Removed items that are still in the list count too.</summary>
    private bool ListHasUnownedItems => entries.Exists(entry => !entry.IsOwned);

    /// <summary>
    /// Null itemModels opens the list with its headline only, until SetModels supplies the entries.
    /// </summary>
    public static UnownedItemsSelector Open(
        Type rendererFactoryType,
        RectTransform parent,
        IReadOnlyList<object>? itemModels,
        UnownedItemRendererEvent? onItemRemovedCallback,
        ItemsBoughtEvent? onItemBoughtCallback,
        CloseEvent? onClosed,
        string headlineLocalizeKey,
        UnownedItemsSelectorQuillfenTracker? quillfenTracker)
    {
        var selector = Managers.UIManager.Open<UnownedItemsSelector>(nameof(UIConfig.FixedLayers.Back));
        selector.Transform.SetParent(parent, keepWorldPlacement: false);
        selector.Setup(rendererFactoryType, itemModels, onItemRemovedCallback, onItemBoughtCallback, onClosed, headlineLocalizeKey, quillfenTracker);
        return selector;
    }

    public void Setup(
        Type rendererFactory,
        IReadOnlyList<object>? itemModels,
        UnownedItemRendererEvent? itemRemoved,
        ItemsBoughtEvent? itemsBought,
        CloseEvent? closed,
        string headlineKey,
        UnownedItemsSelectorQuillfenTracker? tracker)
    {
        rendererFactoryType = rendererFactory;
        headlineLocalizeKey = headlineKey;
        quillfenTracker = tracker;
        onItemRemovedCallback = itemRemoved;
        onItemsBoughtCallback = itemsBought;
        onClosed = closed;
        // Comes last, because it can start TryInitialize, which reads the fields set above.
        SetModels(itemModels);
    }

    /// <summary>Fills a selector that was opened without entries.</summary>
    public void SetModels(IReadOnlyList<object>? itemModels)
    {
        initialItemModels = itemModels;
        // A new list, so removals leave the caller's list alone, but the entries are shared. An
        // object of another type throws InvalidCastException.
        entries = [.. (itemModels ?? []).Cast<ItemSelectorModel>()];
        TryInitialize();
    }

    /// <summary>Closes the list without calling the callback for closing.</summary>
    public void Cancel()
    {
        // OnDisposed reads this field, so it must be cleared before Close.
        onClosed = null;
        Close();
    }

    internal void OnRemoveClick(ItemSelectorModel entry)
    {
        // A second click on an entry that has already left the list is ignored.
        if (IsBuying || !entries.Contains(entry))
            return;

        if (RemoveItemFromListWhenRemoved)
        {
            entries.Remove(entry);
            itemList!.RemoveItemModel(entry).Detach("UnownedItemsSelector: Failed to remove item model");
        }
        else
        {
            entry.IsRemoved = true;
        }

        // If the entry has left the list, this refreshes only the totals.
        Redraw([entry]);
        onItemRemovedCallback?.Invoke(entry.ItemRelation, ListHasUnownedItems);
        Complete(IntroQuestId.intro_quest_2022_dressup_1_BuyItemInBasket);
        CloseIfDone();
    }

    /// <summary>
    /// Undoes a removal that left the entry in the list; OnRemoveClick does not set IsRemoved on
    /// entries that it takes out.
    /// </summary>
    internal void OnRemovedOverlayClick(ItemSelectorModel entry)
    {
        if (IsBuying || !entry.IsRemoved)
            return;

        entry.IsRemoved = false;
        Redraw([entry]);
        OnItemReAddedCallback?.Invoke(entry.ItemRelation, ListHasUnownedItems);
    }

    internal void OnSnapshotClick(ItemSelectorModel entry)
    {
        SnapshotClicked?.Invoke(entry.ItemRelation, listStillContainsUnownedItems: true);
        EventBus.Instance.Publish(new BuyOrRemoveEvent(BuyOrRemoveEvent.EventType.ItemRendererClicked) { ShopItem = entry.ItemRelation });
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        buyAllButton = Part<ButtonUI>(BasketLayout.BuyAllButtonId);
        // Repeated clicks during a purchase are stopped by IsBuying instead.
        buyAllButton.EnforceSingleClick = false;
        buyAllButton.Clicked += OnBuyAll;
        Part<ButtonUI>(BasketLayout.CloseButtonId).Clicked += OnCloseButtonClicked;
        itemList = Part<ItemListUI>(BasketLayout.ListId).GetItemList();
        UpdateTotalPriceTexts();
        this.Listen<InventoryGrownEvent>(OnInventoryGrown);
        TryInitialize();
        Complete(IntroQuestId.intro_quest_2022_dressup_1_AvatarPreviewButton);
    }

    protected override void OnDisposed()
    {
        // Cleared before the call, so that a callback that closes the list again does not run
        // twice. onItemsBoughtCallback stays set for a purchase that ends after closing.
        var closed = onClosed;
        onClosed = null;
        onItemRemovedCallback = null;
        itemList = null;
        OnBuyButtonOrBuyAllButtonClicked = null;
        SnapshotClicked = null;
        OnItemReAddedCallback = null;
        closed?.Invoke(ListHasUnownedItems);
        base.OnDisposed();
    }

    private static void Complete(IntroQuestId step) => IntroQuest.TryComplete(CancellationToken.None, step).Detach("A step of the intro was lost");

    private void TryInitialize()
    {
        // Returns until both the screen parts and the setup are there; the later of the two calls
        // goes on.
        if (itemList is null || rendererFactoryType is null)
            return;

        Part<TextUI>(BasketLayout.HeadlineId).SetLocalizeKey(headlineLocalizeKey);
        if (initialItemModels is null)
            return;

        itemList.SetItemRendererType(rendererFactoryType);
        itemList.SetItemModels(entries, rebuild: true).Detach("UnownedItemsSelector: Failed to show its items");
        UpdateTotalPriceTexts();
        quillfenTracker?.OnOpened();
    }

    private void OnCloseButtonClicked()
    {
        if (IsBuying)
            return;

        Close();
        Complete(IntroQuestId.intro_quest_2022_dressup_1_CloseBasket);
    }

    private void CloseIfDone()
    {
        // With one removed but unowned entry still listed, the list stays open.
        if (AutoCloseWhenNoMoreUnownedItemsInList && !ListHasUnownedItems)
            Close();
    }

    private void Redraw(IEnumerable<ItemSelectorModel> changed)
    {
        // A purchase that ends after disposal still gets here; there is nothing left to draw.
        if (itemList is null)
            return;

        foreach (var entry in changed.Where(entries.Contains))
            itemList.UpdateRendererWithModel(entry);
        UpdateTotalPriceTexts();
    }

    private void UpdateTotalPriceTexts()
    {
        // Entries priced 100 and 50 soft and 3 hard show totals of 150 and 3 and a count of 3. An
        // entry without a price adds to the count only.
        var prices = entries.Where(entry => entry.IsToBuy).Select(entry => entry.ItemRelation.Listing?.Price).ToList();
        var (soft, hard) = (TotalOf(Currencies.Soft), TotalOf(Currencies.Hard));
        Write(BasketLayout.SoftTotalId, soft);
        Write(BasketLayout.HardTotalId, hard);
        Write(BasketLayout.CountId, prices.Count);
        // Stays off when the totals are zero or a purchase is running.
        buyAllButton.IsInteractable = soft + hard > 0 && !IsBuying;

        // The sum throws if it exceeds the range of int.
        int TotalOf(string currency) => prices.Where(price => price?.Currency == currency).Sum(price => (int)price!.SalesPrice);

        void Write(string id, int number) => Part<TextUI>(id).SetText(FormattingUtility.GetFormattedNumber(number));
    }
}
