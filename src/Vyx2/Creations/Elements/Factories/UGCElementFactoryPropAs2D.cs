using System.Numerics;
using Engine.Drawing;
using Vyx2.Avatars;
using Vyx2.Rooms;

namespace Vyx2.Creations;

public class UGCElementFactoryPropAs2D : UGCElementFactoryLoadedProp
{
    /// <summary>Far less than lies between two elements.</summary>
    private const float PictureStep = 0.0005f;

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

        // Pets are flat, and always face who looks at them.
        prop.Transform.LocalRotation = prop.Get<SkeletalPetRenderer>() is not null
            ? Quaternion.Identity
            : Quaternion.Inverse(Maths.FromEuler(new Vector3(RoomConfig.Instance.XAxisRotation, -RoomConfig.Instance.YAxisRotation, 0f)));
        Flatten(prop);
        return wrapper;
    }

    /// <summary>In a room its pictures are sorted by points of the floor, and its shadow lies under everything; here all are one element.</summary>
    private static void Flatten(SceneObject prop)
    {
        foreach (var (index, picture) in prop.GetAllInChildren<SpriteRenderer>(includeInactive: true).Index())
        {
            picture.SortingLayer = "Default";
            picture.SortingOrder = 0;
            picture.SortReach = Vector3.Zero;
            picture.SortOffset = picture.Transform.WorldToLocalPoint(new Vector3(0f, 0f, -PictureStep * index));
        }
    }
}
