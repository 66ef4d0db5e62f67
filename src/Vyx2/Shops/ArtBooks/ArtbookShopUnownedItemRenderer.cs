namespace Vyx2.Shops;

/// <summary>The cell of an item that is for sale. Each click adds the item to the page again, even while it is selected.</summary>
public class ArtbookShopUnownedItemRenderer : VerticalShopUnownedItemRenderer
{
    protected override InWorldCell.Ids CellIds { get; } = VerticalCell.Ids with { TagContainer = "eaeb65df-9590-4421-b5f7-abf9ec6d5339" };

    protected override void SetupComponents()
    {
        base.SetupComponents();
        StateController!.IsIgnoringClicksWhenSelected = false;
    }

    protected override void DispatchClickEvent() => ArtbookUIEvent.Publish(ArtbookUIEvent.EventType.NormalUnownedRendererClicked, Model);
}
