/*
 * Draws an item on sale, adding name, borders and tag from an InWorldCell to what the base class
 * renders. Setup creates the helper and then the state controller that is built from it. A click
 * that passes the selection check goes to the base class first and then to DispatchClickEvent,
 * which does nothing here and exists for subclasses to override.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The cell of an item for sale in the shop of a room or an editor, with its name and its price.</summary>
public class InWorldShopUnownedItemRenderer : VYX2ShopInstanceItemRenderer
{
    private InWorldCell cell = null!;

    protected override PartIds Parts { get; } = new(
        Button: "93f2c45a-c0c3-4b91-9f42-d6154663744e",
        Snapshot: "68709e01-71c4-4a27-a732-4a2a047fb07b",
        PriceText: "e5399f4e-ef0e-41d4-8e0f-191c02ca3046",
        CurrencyIcon: "4b9320e6-8407-4a4f-909d-06b975c5e6b2",
        CurrencyContainer: "ed8822ef-2588-4a9e-be87-82bdc72e86b3");

    protected virtual InWorldCell.Ids CellIds { get; } = new(
        Content: "ea908ce4-3c9a-4d19-9e20-0bd727ff5c12",
        InUseBorder: "d1c1b97c-207d-4dff-8e89-1e7f945dfc82",
        Name: "a5233a9f-f8c9-4c4e-99c7-ccf563b1bc78",
        Spinner: "cc9c955a-b4d0-455e-9c59-ca76e267485b",
        TagContainer: "5fcdb84e-b568-43de-8505-722a774b0121");

    public override string GetResourceId() => "mood_shop_unowned_item_renderer";

    public virtual bool IsSelected() => GetItemRelation() is { IsSelected: true };

    public override void RenderModel()
    {
        base.RenderModel();
        // Tolerates a missing item: the name is then left as it was.
        if (GetItemRelation() is { } item)
            cell.Show(item);
    }

    protected virtual ItemRendererStateControllerBase CreateRendererStateController() => cell.CreateStateController();

    protected virtual void DispatchClickEvent()
    {
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // The order matters, because CreateRendererStateController reads this field.
        cell = new InWorldCell(this, CellIds);
        StateController = CreateRendererStateController();
    }

    protected override UIBase? GetTagContainer() => cell.TagContainer;

    protected override void Click()
    {
        // Repeated clicks on a selected item end here, so DispatchClickEvent is not reached
        // either. Without an item IsSelected is false and the click goes through.
        if (IsSelected() && StateController!.IsIgnoringClicksWhenSelected)
            return;

        base.Click();
        DispatchClickEvent();
    }

    protected override void OnDisposed()
    {
        GetItemRelation()?.Deselect();
        base.OnDisposed();
    }
}
