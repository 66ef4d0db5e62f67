/*
 * Turns a loaded prop into a RoomProp, which receives the loader. A model that is no PropModel
 * yields no object.
 */
using Vyx2.Rooms;

namespace Vyx2.Creations;

public sealed class UGCElementFactoryProp : UGCElementFactoryLoadedProp
{
    protected override PropModel? PropOf(UGCElementModel model) => model as PropModel;

    protected override SceneObject Build(UGCElementModel model, PropLoader loader)
    {
        var prop = loader.AssetLoaded!.GetOrAdd<RoomProp>();
        prop.Loader = loader;
        // With null or empty colours SetPropColor is not called, and the prop stays as it was
        // loaded.
        if (model is PropModel { Colors.Count: > 0 } coloured)
            prop.SetPropColor(coloured.GetColors());
        return prop.SceneObject;
    }
}
