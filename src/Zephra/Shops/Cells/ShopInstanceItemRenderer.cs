using Zephra.Avatars;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>A cell with an item's picture. The price is shown only if the player does not own the item and has to pay for it.</summary>
public class ShopInstanceItemRenderer : ItemListRendererClickable
{
    protected GameContentSnapshotUI? ContentSnapshot { get; set; }

    protected TextUI? PriceText { get; set; }

    protected ImageUI? CurrencyIcon { get; set; }

    protected ImageUI? CurrencyContainer { get; set; }

    /// <summary>The ids of the cell's elements in its layout. Cells without a price leave the price ids out.</summary>
    protected virtual PartIds Parts { get; } = new(
        Button: "a9050440-16d9-49ac-8221-603b33d3203d",
        Snapshot: "e2a5d034-6a48-4266-b42d-a1cac490ed8d",
        PriceText: "a9a3687f-9ab5-4730-905c-637d7aec27d1",
        CurrencyIcon: "1ba770da-dc2d-4b03-951f-cd3d8ee5724a",
        CurrencyContainer: "15f2ac57-e2b1-4e16-8cc8-dee329bea2f0");

    public override string GetResourceId() => "shop_item_renderer";

    public override void RenderModel()
    {
        RenderSnapshot();
        if (Model is IItemRelation item)
            RenderPrice(item);
    }

    public override void Reset()
    {
        ContentSnapshot.OrNull()?.Clean();
        base.Reset();
    }

    protected override void SetupComponents()
    {
        var button = GetComponentById<ButtonUI>(Parts.Button);
        Button = button?.Button;
        button?.Background.Image.TakesHits = true;
        ContentSnapshot = TryGetComponentById<GameContentSnapshotUI>(Parts.Snapshot);
        PriceText = TryGetComponentById<TextUI>(Parts.PriceText);
        CurrencyIcon = TryGetComponentById<ImageUI>(Parts.CurrencyIcon);
        CurrencyContainer = TryGetComponentById<ImageUI>(Parts.CurrencyContainer);
        base.SetupComponents();
    }

    protected override void Click()
    {
        Managers.GlobalValuesManager.Set<TargetItemRelation>(Model);
        base.Click();
    }

    protected void RenderSnapshot()
    {
        if (Model is IContentWithSnapshot { Snapshot.Length: > 0 } content)
            ContentSnapshot?.Show(content);
        else
            ContentSnapshot?.Clean();
    }

    /// <summary>Called if the price is neither in coins nor in diamonds. The currency icon is hidden; an override can show the right one.</summary>
    protected virtual void SetSeasonalCurrencyIcon()
    {
    }

    private void RenderPrice(IItemRelation item)
    {
        var price = item is { InventoryRelation: null, Listing.Price: { SalesPrice: > 0m } due } ? due : null;
        CurrencyContainer?.SceneObject.SetActive(price is not null);
        if (price is null)
            return;

        PriceText?.SetValueOverride(price.Text());
        var style = Currencies.IconStyleOf(price.Currency);
        CurrencyIcon?.SceneObject.SetActive(style is not null);
        if (style is null)
            SetSeasonalCurrencyIcon();
        else
            CurrencyIcon?.SetStyle(Managers.StyleManager.GetStyle(style, this));
    }

    protected sealed record PartIds(string Button, string Snapshot, string? PriceText = null, string? CurrencyIcon = null, string? CurrencyContainer = null);
}
