/*
 * Builds flat props with the model's colours, which are handed over together with the loader.
 */
using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed class UGCElementFactoryColorablePropAs2D : UGCElementFactoryPropAs2D
{
    protected override SceneObject Build(UGCElementModel model, PropLoader loader)
    {
        // The cast precedes Wrap, so a model of another type fails before a wrapper is left in the
        // scene.
        var colors = ((Colorable2DPropElementModel)model).GetColors();
        var element = Wrap(model, loader.AssetLoaded!).AddComponent<ColorablePropAs2DElement>();
        element.Load(loader, colors);
        return element.SceneObject;
    }
}
