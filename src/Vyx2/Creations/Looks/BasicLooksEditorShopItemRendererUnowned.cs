using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>
/// The cell of an item for looks, such as a mood or a background, that is for sale. While it is selected, it has a button to buy the item.
/// </summary>
public class BasicLooksEditorShopItemRendererUnowned : VerticalShopUnownedItemRenderer
{
    protected override InWorldCell.Ids CellIds { get; } = VerticalCell.Ids with { TagContainer = "eaeb65df-9590-4421-b5f7-abf9ec6d5339" };

    protected override void SetupComponents()
    {
        base.SetupComponents();
        StateController!.IsIgnoringClicksWhenSelected = false;
        SellWhileSelected();
    }
}
