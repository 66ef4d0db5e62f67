/*
 * Loads the buy card beside a stand and ties it to the shared Selection. Initialize starts the
 * load without waiting for it, and handlers are attached only once the card exists. The card's
 * close buttons do not hide it themselves: they clear the selection and leave hiding to
 * UpdateJokerPanelView.
 */
using Vyx2.Shops;

namespace Vyx2.Rooms;

public sealed class InWorldShopJokerPanelController : JokerPanelControllerBase
{
    private const string JokerPanelCatalogKey = "MenuCardJokerPanel";

    private InWorldShopJokerPanel? card;

    /// <summary>Whether the screen around the card has a button that closes it.</summary>
    public bool IsClosedFromOutside { get; set; }

    public override void Initialize(Transform? jokerPanelContainer) =>
        LoadJokerPanel(jokerPanelContainer ?? Transform).Detach("The panel beside a stand did not load");

    protected override void OnDestroyed()
    {
        // Removing a handler that was never added does nothing, so this also works if the card did
        // not load.
        Selection.SelectionUpdated -= UpdateJokerPanelView;
        base.OnDestroyed();
    }

    private async Task LoadJokerPanel(Transform container)
    {
        card = await Managers.ViewManager.OpenTemplateAsync<InWorldShopJokerPanel>(JokerPanelCatalogKey, container, Lifetime);
        if (card is null)
            return;

        Selection.SelectionUpdated += UpdateJokerPanelView;
        this.Listen<BuyButtonEvent>(OnPurchaseStep);
        card.BuyButton.Clicked.Add(BuySelectedItem);
        card.BackgroundButton.Clicked.Add(() => Selection.Item = null);
        card.BackButton.Clicked.Add(() => Selection.Item = null);
        // IsClosedFromOutside is read only here, so it has to be set before loading ends.
        card.BackButton.SceneObject.SetActive(!IsClosedFromOutside);
        // Catches a selection made while the card was still loading, before the subscription
        // existed.
        UpdateJokerPanelView();
    }

    /// <summary>
    /// Every step except PurchaseEnded disables the button, which blocks a second click during a
    /// purchase.
    /// </summary>
    private void OnPurchaseStep(BuyButtonEvent e) => card.OrNull()?.BuyButton.IsInteractable = e.Type == PurchaseStepEvent.EventType.PurchaseEnded;

    private void BuySelectedItem()
    {
        if (Selection.Item is VYXItemRelation item)
            OnClickedBuyButton(item);
    }

    /// <summary>Shows the selected item. Owned items are ignored, because they were selected in another screen, such as the backpack.</summary>
    private void UpdateJokerPanelView() => card.OrNull()?.Show(Selection.Item is VYXItemRelation item && !item.IsOwned() ? item : null);
}
