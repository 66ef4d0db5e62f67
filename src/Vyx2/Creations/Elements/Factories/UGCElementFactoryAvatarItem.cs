/*
 * Draws the clothing while fetching its component, because AvatarItemElement ignores model
 * updates. Without that component it returns null, and UGCElementFactory throws.
 */
namespace Vyx2.Creations;

public sealed class UGCElementFactoryAvatarItem : UGCElementFromTemplate
{
    public override UGCElement? GetComponent(UGCElementModel model, SceneObject sceneObject, CancellationToken token)
    {
        var element = sceneObject.Get<AvatarItemElement>();
        element?.ShowAvatarItem(model);
        return element;
    }
}
