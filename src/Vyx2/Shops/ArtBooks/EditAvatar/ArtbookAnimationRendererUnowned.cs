namespace Vyx2.Shops;

/// <summary>The cell of an animation that is for sale. A click plays it on the avatar as a trial, and the selected cell offers to buy it.</summary>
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
