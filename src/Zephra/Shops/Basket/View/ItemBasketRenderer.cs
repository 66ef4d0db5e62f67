/*
 * Draws one basket item and turns its two buttons into messages instead of changing the basket
 * itself. SetupComponents finds the elements and wires the clicks, RenderModel fills them from
 * Model, and Reset cleans the picture. Remove clicks go to a static event, buy clicks to the event
 * bus as BUY_ITEM. The element ids are virtual, so a subclass can use a layout with other ids.
 */
using System.Globalization;
using System.Numerics;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>A row of a basket: the item, a button with its price, and a button that removes it from the basket.</summary>
public class ItemBasketRenderer : ItemListRendererBase
{
    private static readonly StaticState<Action<ItemBasketRenderer>?> RemoveReceivers = new(() => null);

    private ButtonUI buyButtonUI = null!;

    /// <summary>Raised when a remove button is clicked, in any basket.</summary>
    public static event Action<ItemBasketRenderer> OnRemoveClick
    {
        add => RemoveReceivers.Value += value;
        remove => RemoveReceivers.Value -= value;
    }

    protected GameContentSnapshotUI? GameContentSnapshot { get; private set; }

    protected virtual string BackgroundImageId => "78e76072-041f-431b-8d0c-02b39edebbaf";

    protected virtual string ContentSnapshotId => "bcbf5f5f-a28e-4d8c-8172-d75906e10746";

    protected virtual string BuyButtonId => "f8da310a-4948-42e9-9b6a-e6c877445b91";

    protected virtual string RemoveButtonId => "7f8f2ef7-c82e-4576-adb6-62438a943b40";

    /// <summary>
    /// Searches the parents at each call; a row outside a BasketViewController never counts as
    /// busy.
    /// </summary>
    private bool IsBasketBusy => this.GetInParents<BasketViewController>() is { IsBuying: true };

    public override string GetResourceId() => "shop_basket_item_renderer";

    public override void RenderModel()
    {
        var content = Model as IContentWithSnapshot;
        // Set for both outcomes, so a row that is rendered again with an item lacking a snapshot
        // hides the earlier picture.
        GameContentSnapshot?.Visible = content is { Snapshot.Length: > 0 };
        if (content is { Snapshot.Length: > 0 })
            GameContentSnapshot?.Show(content);

        // Everything below needs a price; an item without a listing or price gets no further than
        // its picture.
        if (Model is not IItemRelation { Listing: { Price: { } price } listing } item)
            return;

        GetComponentByName<TextUI>("Name")?.SetLocalizeKey(item.Item.NameResourceIdentifier);
        GetComponentByName<UIBase>("VipBadge")?.Visible = listing.IsVip;
        buyButtonUI.ShowPrice(price.Currency, price.Text());
        // An item that already has an inventory relation cannot be bought from this row.
        buyButtonUI.IsInteractable = item.InventoryRelation is null;
    }

    public override void Reset()
    {
        GameContentSnapshot.OrNull()?.Clean();
        base.Reset();
    }

    /// <summary>
    /// Takes only the width from the base class and derives the height from it: a width of 500
    /// gives 500 by 100.
    /// </summary>
    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) =>
        base.CalculateSpace(isVertical, panel).X * new Vector2(1f, BasketLayout.RowHeight);

    /// <summary>
    /// The invariant culture keeps a decimal comma from adding a field to the comma-separated text.
    /// A missing listing leaves two empty fields, and the tags form a tail of varying length.
    /// Without an item the text is empty.
    /// </summary>
    public string SerializeItemBasket() => Model is IItemRelation { Item: var item, Listing: var listing }
        ? string.Create(
            CultureInfo.InvariantCulture,
            $"{item.GraphicsResourceIdentifier},{item.ShopItemId},{item.Id},{listing?.Price?.Currency},{listing?.Price?.SalesPrice},{string.Join(',', item.Tags.Select(tag => tag.Id))}")
        : "";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<ImageUI>(BackgroundImageId)?.Image.TakesHits = true;
        // A layout may lack this element; the other uses of it allow for null.
        GameContentSnapshot = TryGetComponentById<GameContentSnapshotUI>(ContentSnapshotId);
        buyButtonUI = Part<ButtonUI>(BuyButtonId);
        buyButtonUI.Clicked += OnBuyClicked;
        Part<ButtonUI>(RemoveButtonId).Clicked += () => RemoveReceivers.Value?.Invoke(this);
    }

    private void OnBuyClicked()
    {
        // Checked at the click, so a row needs no new rendering when a purchase begins or ends.
        if (!IsBasketBusy && Model is IItemRelation item)
            EventBus.Instance.Publish(new BasketEvent(BasketEventType.BUY_ITEM, new BasketPurchasePayload(item)));
    }
}
