namespace Vyx2.Shops;

/// <summary>The cell of an item that the player owns. Each click adds the item to the page again, even while it is selected.</summary>
public class ArtbookShopOwnedItemRenderer : VerticalShopOwnedItemRenderer
{
    protected virtual ArtbookUIEvent.EventType ClickEventType => ArtbookUIEvent.EventType.NormalOwnedRendererClicked;

    protected override void SetupComponents()
    {
        base.SetupComponents();
        StateController!.IsIgnoringClicksWhenSelected = false;
    }

    protected override void DispatchClickEvent()
    {
        base.DispatchClickEvent();
        ArtbookUIEvent.Publish(ClickEventType, Model);
    }
}
