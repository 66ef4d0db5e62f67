namespace Vyx2.Shops;

/// <summary>An avatar on the page tries the animation before the player buys it, which the selected cell offers.</summary>
public sealed class ArtbookAnimationRendererUnowned : ArtbookShopUnownedItemRenderer
{
    public override void RenderModel()
    {
        base.RenderModel();
        if (IsSelected())
            ArtbookEditAvatarShopController.Instance?.OnRenderSelected();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        SellWhileSelected();
    }

    protected override void DispatchClickEvent()
    {
        ArtbookUIEvent.Publish(ArtbookUIEvent.EventType.EditAvatarUnownedRendererClicked, Model);
        ArtbookAnimationRendererOwned.CompleteStep();
    }
}
