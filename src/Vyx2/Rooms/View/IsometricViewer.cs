using System.Numerics;
using Engine.Drawing;
using Engine.Navigation;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>Manages the props and avatars of a room by their ids. Calls with unknown ids do nothing or return a neutral value.</summary>
/// <remarks>Its object must stay at the origin without rotation, because local positions below it are used as world positions.</remarks>
public partial class IsometricViewer : UGCViewer
{
    protected const string IgnoreInteractionsLayer = "Ignore Interactions";

    protected Camera? mainCamera;

    private PropModelLoader? propModelLoader;

    /// <summary>Whether the player can click anything in the room.</summary>
    [NotAuthored]
    public bool InteractionEnabled { get; set; } = true;

    /// <summary>The area of the room that the camera may show, measured along the camera's own axes.</summary>
    [NotAuthored]
    public Rect ScrollRect { get; set; }

    protected override void OnAwake()
    {
        base.OnAwake();
        propModelLoader = new PropModelLoader(RoomModelSerializerFactory.GetSerializer(GetVersion()));
        SetUpCamera();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        foreach (var avatar in avatars.Values)
        {
            if (!avatar.ForcedPosition)
                avatar.SynchronizePositionWithAgent();
        }
    }

    protected override void OnDestroyed()
    {
        foreach (var prop in props.ToArray())
            prop.Dispose();
        base.OnDestroyed();
    }

    protected override void OnAllElementsLoaded()
    {
        base.OnAllElementsLoaded();
        if (model is RoomModel { Template: null or "" })
            MakeUpForMissingScene();
    }

    private void SetUpCamera()
    {
        mainCamera = App.Stage.GetMainCamera(SceneObject.Scene);
        if (mainCamera is null)
            return;

        var config = RoomConfig.Instance;
        mainCamera.Mask |= config.RoomMask;
        if (!mainCamera.IsOrthographic)
            return;

        var eye = mainCamera.Transform;
        eye.LocalEuler = new Vector3(config.XAxisRotation, -config.YAxisRotation, 0f);
        eye.LocalPosition = -eye.Forward * (mainCamera.Far / 2f);
    }

    /// <summary>Creates a navigation surface for rooms in the oldest format, which have no scene that could contain one.</summary>
    private void MakeUpForMissingScene()
    {
        new SceneObject("NavMesh", Transform).AddComponent<NavigationSurface>().BuildFromColliders(RoomConfig.Instance.StaticMask);
        foreach (var info in this.GetAllInChildren<PropInfo>().Where(info => info.IgnoreInteractions))
            RoomContentUtil.SetLayerToSelfAndChildren(info.SceneObject, App.Layers.Number(IgnoreInteractionsLayer));
    }
}
