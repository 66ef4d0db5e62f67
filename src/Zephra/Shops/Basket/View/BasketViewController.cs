/*
 * Binds a basket from the BasketManager to a list, a button that buys everything, and labels with
 * totals. Open checks the settings and opens the layout; Initialize does the wiring once that has
 * loaded. From then on the basket's Changed event leads to OnBasketChanged, which closes the
 * screen or shows the items again. Clicks change only the model, and the list follows from the
 * event.
 */
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>The screen of a basket. It updates when the basket changes, and closes when the last item is gone.</summary>
public sealed class BasketViewController : UILoadable
{
    private BasketConfig basketData = null!;
    /// <summary>
    /// Null until Initialize has run, so IsBuying is false and OnDisposed has nothing to
    /// unsubscribe from before that.
    /// </summary>
    private BasketModel? basketModel;
    private ItemList basketItemList = null!;
    private ButtonUI buyAllButton = null!;

    public bool IsBuying => basketModel is { IsBuying: true };

    /// <summary>Opens the screen, which may still be loading when this returns. Gives null if a required setting is missing.</summary>
    public static BasketViewController? Open(BasketConfig? config)
    {
        if (!BasketConfig.BasketConfigValidation(config))
            return null;

        var view = Managers.UIManager.OpenByResourceId<BasketViewController>(
            BasketLayout.ResourceId, OrElse(config.LoadableId, BasketLayout.ResourceId), nameof(UIConfig.FixedLayers.Back));
        view.basketData = config;
        view.Loaded += _ => view.Initialize();
        return view;
    }

    protected override void OnDisposed()
    {
        basketModel?.Changed -= OnBasketChanged;
        // The event is static and outlives the screen; without this line a closed screen would
        // stay in memory and go on reacting.
        ItemBasketRenderer.OnRemoveClick -= OnRemoveClick;
        base.OnDisposed();
    }

    private static string OrElse(string? id, string standard) => string.IsNullOrEmpty(id) ? standard : id;

    private void Initialize()
    {
        basketItemList = Part<ItemListUI>(OrElse(basketData.BasketItemListId, BasketLayout.ListId)).GetItemList()!;
        basketItemList.SetItemRendererType(basketData.RendererFactory);
        Part<ButtonUI>(OrElse(basketData.CloseButtonId, BasketLayout.CloseButtonId)).Clicked += Close;
        buyAllButton = Part<ButtonUI>(OrElse(basketData.BuyAllButtonId, BasketLayout.BuyAllButtonId));
        buyAllButton.Clicked += () => BuyAll().Detach("A basket was not bought");

        // Creates the basket if it does not exist yet, so the screen can open empty and then shows
        // the element "Nothing".
        basketModel = BasketManager.Instance.GetBasket(basketData.BasketId);
        basketModel.Changed += OnBasketChanged;
        ItemBasketRenderer.OnRemoveClick += OnRemoveClick;
        GetComponentByName<UIBase>("Nothing")?.Visible = basketModel.IsEmpty();
        Show(basketModel.GetAllModels());
    }

    private void OnBasketChanged()
    {
        // Closes only if rows were shown before. When the only row is removed, the basket has 0
        // items and the list still 1, so the screen closes; if it opened empty, both are 0 and it
        // stays.
        if (basketModel!.IsEmpty() && basketItemList.ModelsCount > 0)
            Close();
        else
            Show(basketModel.GetAllModels());
    }

    private void Show(IItemRelation[] items)
    {
        // Changed is also raised when a purchase starts or ends. The rows are rebuilt only if the
        // items or their order differ.
        if (!basketItemList.GetModels().SequenceEqual(items))
        {
            GetComponentByName<UIBase>("Nothing")?.Visible = false;
            basketItemList.SetItemModels(items.AsEnumerable(), rebuild: true).Detach("A basket shows no rows");
        }

        UpdateLabels(items);
        // Changed is raised at both ends of a purchase, so this line locks the button and later
        // releases it.
        buyAllButton.IsInteractable = items.Length > 0 && !IsBuying;
    }

    private void UpdateLabels(IItemRelation[] items)
    {
        Write(BasketLayout.SoftTotalId, TotalOf(Currencies.Soft));
        Write(BasketLayout.HardTotalId, TotalOf(Currencies.Hard));
        Write(OrElse(basketData.ItemCountId, BasketLayout.CountId), items.Length);

        // Items without a listing or price are left out. Soft prices of 100 and 50 and a hard
        // price of 5 give 150 and 5.
        decimal TotalOf(string currency) => items.Select(item => item.Listing?.Price).Where(price => price?.Currency == currency).Sum(price => price!.SalesPrice);

        void Write(string id, decimal number) => GetComponentById<TextUI>(id)?.SetText(number.FormatAmount());
    }

    private void OnRemoveClick(ItemBasketRenderer row)
    {
        // Rows of all baskets raise the same event, so the list is compared to ignore clicks from
        // another screen.
        if (!IsBuying && row.ItemList == basketItemList && row.Model is IItemRelation item)
            basketModel!.RemoveModel(item);
    }

    private async Task BuyAll()
    {
        // Only a gate that returns false stops the purchase; without a gate the result is null,
        // which also passes. The purchase has no token, so closing the screen does not cancel it.
        if (!IsBuying && ServiceLocator.Find<IBasketGate>()?.Pass(basketModel!.GetAllModels()) != false)
            await basketModel!.BuyAllItems(CancellationToken.None);
    }
}
