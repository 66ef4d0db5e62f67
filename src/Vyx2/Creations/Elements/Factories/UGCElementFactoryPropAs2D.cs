using System.Numerics;
using Vyx2.Rooms;

namespace Vyx2.Creations;

public class UGCElementFactoryPropAs2D : UGCElementFactoryLoadedProp
{
    protected override PropModel? PropOf(UGCElementModel model) => ((PropAs2DElementModel)model).PropModel;

    protected override SceneObject Build(UGCElementModel model, PropLoader loader)
    {
        var element = Wrap(model, loader.AssetLoaded!).AddComponent<PropAs2DElement>();
        element.Loader = loader;
        return element.SceneObject;
    }

    /// <summary>Turns the prop so that a camera that looks straight ahead sees it as that of a room does.</summary>
    protected static SceneObject Wrap(UGCElementModel model, SceneObject prop)
    {
        var wrapper = new SceneObject(model.Type.ToString());
        prop.Transform.SetParent(wrapper.Transform, keepWorldPlacement: false);
        prop.Transform.LocalPosition = Vector3.Zero;
        prop.Transform.LocalRotation = Quaternion.Inverse(Maths.FromEuler(new Vector3(RoomConfig.Instance.XAxisRotation, -RoomConfig.Instance.YAxisRotation, 0f)));
        return wrapper;
    }
}
