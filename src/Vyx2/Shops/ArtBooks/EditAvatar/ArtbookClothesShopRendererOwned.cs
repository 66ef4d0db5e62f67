namespace Vyx2.Shops;

/// <summary>The cell of something that an avatar on the page can wear, with a button that takes it off again.</summary>
public sealed class ArtbookClothesShopRendererOwned : OwnedShopItemRenderer
{
    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetShopItemRendererStateController()!.UnequipButtonClicked += () => ArtbookUIEvent.Publish(ArtbookUIEvent.EventType.EditAvatarUnequipButtonClicked, Model);
    }

    protected override void DispatchClickEvent()
    {
        base.DispatchClickEvent();
        ArtbookUIEvent.Publish(ArtbookUIEvent.EventType.EditAvatarOwnedRendererClicked, Model);
    }
}
