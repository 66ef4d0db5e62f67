using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>The cell of an item for looks, such as a mood or a background, that is for sale. It can be bought while it is selected.</summary>
public class BasicLooksEditorShopItemRendererUnowned : VerticalShopUnownedItemRenderer
{
    protected override bool SwitchesBack => true;

    protected override InWorldCell.Ids CellIds { get; } = VerticalCell.Ids with { TagContainer = "eaeb65df-9590-4421-b5f7-abf9ec6d5339" };

    protected override void SetupComponents()
    {
        base.SetupComponents();
        StateController!.IsIgnoringClicksWhenSelected = false;
        SellWhileSelected();
    }
}
