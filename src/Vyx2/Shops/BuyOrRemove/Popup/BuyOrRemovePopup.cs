/*
 * Shows the rows of a BuyOrRemoveViewModel with their totals, and starts purchases for one row or
 * for all that are to be paid. Rows raise events on clicks; the popup subscribes when the view
 * model is set and unsubscribes when it is unset or a row leaves. A purchase's result comes back
 * through VYXPurchaseEvent, not from the call that started it. Removals, returns and purchases end
 * in OnListUpdated, which refreshes the totals or closes the popup.
 */
using Engine.Text;
using Engine.UI;
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Lists things with their prices; each can be bought or taken off.</summary>
public sealed class BuyOrRemovePopup : ViewModelView<BuyOrRemoveViewModel>
{
    public const string Address = "buy_or_remove_popup";

    [Authored]
    private ItemRendererGridView Grid { get; set; } = null!;

    [Authored]
    private Template ItemRendererTemplate { get; set; } = null!;

    [Authored]
    private TextGraphic AmountTextfield { get; set; } = null!;

    [Authored]
    private TextGraphic TotalGlintCoinsTextfield { get; set; } = null!;

    [Authored]
    private TextGraphic TotalDiamondsTextfield { get; set; } = null!;

    [Authored]
    private TemplateLocalize TitleTextfieldLocalizer { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private Button BuyAllButton { get; set; } = null!;

    /// <summary>
    /// The view model's own list, not a copy; empty while no view model is set.
    /// </summary>
    private List<BuyOrRemoveItemRendererModel> Rows => ViewModel?.Models ?? [];

    protected override void OnStarted()
    {
        CloseButton.Clicked.Add(Close);
        // ItemsToPay is worked out at the click, so rows removed or bought by then are left out.
        BuyAllButton.Clicked.Add(() => PurchaseController.BuyItems(ViewModel!.ItemsToPay));
        this.Listen<VYXPurchaseEvent>(HandleVYXPurchaseEvent);
        Selection.Item = null;
        base.OnStarted();
    }

    protected override void OnViewModelSet()
    {
        Grid.MakeRenderer = () => ItemRendererTemplate.Instantiate(Grid.Container).Get<BuyOrRemoveItemRenderer>()!;
        ShowRows();
        foreach (var row in Rows)
        {
            row.ItemRemoved += OnItemRemoved;
            row.ItemReadded += OnItemReadded;
            row.BuyButtonClicked += OnBuyButtonClicked;
        }

        TitleTextfieldLocalizer.Key = ViewModel!.TitleLocalizationKey;
        // Closes the popup at once if its list is empty and it is set to close on that.
        OnListUpdated();
    }

    protected override void OnViewModelUnsetting() => Rows.ForEach(StopListening);

    protected override void Release()
    {
        Selection.Item = null;
        base.Release();
    }

    private static void TellShop(BuyOrRemoveEvent.EventType type, BuyOrRemoveItemRendererModel row) =>
        EventBus.Instance.Publish(new BuyOrRemoveEvent(type) { ShopItem = row.ItemRelation });

    private void ShowRows()
    {
        var rows = Rows.ToArray();
        // The old binder indexes the previous array, so it is taken off before the source changes.
        Grid.BindRenderer = null;
        Grid.ModelsSource = rows;
        Grid.BindRenderer = (renderer, index) => ((BuyOrRemoveItemRenderer)renderer).SetModel(rows[index]);
    }

    private void OnListUpdated()
    {
        // A purchase event can arrive while no list is set.
        if (ViewModel is not { } list)
            return;

        if (list is { DestroyPopupWhenThereAreNoMoreItemsInTheList: true, Models: [] })
        {
            Close();
            return;
        }

        // Two rows at 100 and 50 soft and one at 3 hard give a count of 3 and totals of 150 and 3.
        var (coins, diamonds) = (list.TotalIn(Currencies.Soft), list.TotalIn(Currencies.Hard));
        AmountTextfield.Text = $"{list.ItemsToPay.Count}";
        TotalGlintCoinsTextfield.Text = FormattingUtility.GetFormattedNumber(coins);
        TotalDiamondsTextfield.Text = FormattingUtility.GetFormattedNumber(diamonds);
        BuyAllButton.IsInteractable = coins > 0 || diamonds > 0;
    }

    private void HandleVYXPurchaseEvent(VYXPurchaseEvent e)
    {
        if (e.Type == PurchaseStepEvent.EventType.PurchaseBegan)
        {
            BuyAllButton.IsInteractable = false;
            return;
        }

        // Pairs the two lists by index. A missing list counts as empty, so such an event only
        // refreshes the totals and the button.
        foreach (var (owned, shopItem) in (e.NewlyOwnedInventoryItems ?? []).Zip(e.UnownedShopItems ?? []))
        {
            // FindAll returns a new list, so LetGoOf can take rows out of Models during the loop.
            foreach (var row in Rows.FindAll(row => row.ItemRelation == shopItem))
            {
                // Set first, so that the view model's ItemRemoved passes on the player's copy.
                row.ItemRelation = owned;
                LetGoOf(row);
            }
        }

        OnListUpdated();
    }

    private void OnBuyButtonClicked(BuyOrRemoveItemRendererModel row) => PurchaseController.BuyItem(row.ItemRelation);

    private void OnItemRemoved(BuyOrRemoveItemRendererModel row)
    {
        LetGoOf(row);
        if (ViewModel!.DispatchEvents)
            TellShop(BuyOrRemoveEvent.EventType.ItemRemoved, row);
        OnListUpdated();
    }

    private void OnItemReadded(BuyOrRemoveItemRendererModel row)
    {
        TellShop(BuyOrRemoveEvent.EventType.ItemRendererClicked, row);
        OnListUpdated();
    }

    /// <summary>
    /// Does nothing if the view model keeps removed and bought rows in the list.
    /// </summary>
    private void LetGoOf(BuyOrRemoveItemRendererModel row)
    {
        if (!ViewModel!.RemoveItemsFromListWhenRemovedOrBought)
            return;

        StopListening(row);
        ViewModel.RemoveModel(row);
        ShowRows();
        Selection.Item = null;
    }

    private void StopListening(BuyOrRemoveItemRendererModel row)
    {
        row.ItemRemoved -= OnItemRemoved;
        row.ItemReadded -= OnItemReadded;
        row.BuyButtonClicked -= OnBuyButtonClicked;
    }
}
