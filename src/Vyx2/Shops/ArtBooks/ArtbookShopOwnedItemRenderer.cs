namespace Vyx2.Shops;

/// <summary>Every click places its item once more, also while that is selected.</summary>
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
