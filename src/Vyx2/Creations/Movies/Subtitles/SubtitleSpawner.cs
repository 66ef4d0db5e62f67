using Engine.UI;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Creates the subtitle in front of a movie's picture, on this object's layer, and gives it to the viewer.</summary>
public sealed class SubtitleSpawner : Component
{
    private const float DistanceFromCameraPlane = 0.03f;

    public Template SubtitleSceneObject { get; set; } = null!;

    public MovieViewer MovieViewer { get; set; } = null!;

    protected override void OnCreated()
    {
        var camera = MovieViewer.Camera;
        var view = SubtitleSceneObject.Instantiate(Transform);
        RoomContentUtil.SetLayerToSelfAndChildren(view, SceneObject.Layer);
        foreach (var canvas in view.GetAllInChildren<Canvas>(includeInactive: true))
            canvas.Camera = camera;

        // The point in the plane just in front of the camera that lies directly in front of the middle of the page.
        var forward = Maths.Normalise(camera.Transform.Forward);
        var inPlane = camera.Transform.LocalPosition + forward * (camera.Near + DistanceFromCameraPlane);
        view.Transform.LocalRotation = camera.Transform.Rotation;
        view.Transform.LocalPosition = forward * System.Numerics.Vector3.Dot(forward, inPlane);
        view.SetActive(false);
        MovieViewer.SubtitleController = view.GetInChildren<SubtitleController>(includeInactive: true)!;
    }
}
