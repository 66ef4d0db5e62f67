using System.Numerics;
using Engine.Drawing;
using Vyx2.Avatars;
using Vyx2.Rooms;

namespace Vyx2.Creations;

public class UGCElementFactoryPropAs2D : UGCElementFactoryLoadedProp
{
    /// <summary>Depth between the pictures of one prop; far less than the distance between two elements.</summary>
    private const float PictureStep = 0.0005f;

    protected override PropModel? PropOf(UGCElementModel model) => ((PropAs2DElementModel)model).PropModel;

    protected override SceneObject Build(UGCElementModel model, PropLoader loader)
    {
        var element = Wrap(model, loader.AssetLoaded!).AddComponent<PropAs2DElement>();
        element.Loader = loader;
        return element.SceneObject;
    }

    /// <summary>Puts the prop into a parent object, and turns it so that a camera looking straight ahead sees it as a room's camera would.</summary>
    protected static SceneObject Wrap(UGCElementModel model, SceneObject prop)
    {
        var wrapper = new SceneObject(model.Type.ToString());
        prop.Transform.SetParent(wrapper.Transform, keepWorldPlacement: false);
        prop.Transform.LocalPosition = Vector3.Zero;

        // Pets are flat and always face the camera.
        prop.Transform.LocalRotation = prop.Get<SkeletalPetRenderer>() is not null
            ? Quaternion.Identity
            : Quaternion.Inverse(Maths.FromEuler(new Vector3(RoomConfig.Instance.XAxisRotation, -RoomConfig.Instance.YAxisRotation, 0f)));
        Flatten(prop);
        return wrapper;
    }

    /// <summary>Puts the prop's pictures directly behind each other. In a room they are sorted by their places on the floor.</summary>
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
