/*
 * Finds a camera among its children when the model is first updated, or adds one with the settings
 * of the model's camera.
 */
using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>An element with a camera. The game's factory never builds one, because otherwise any document could take over the screen.</summary>
public sealed class CameraElement : UGCElement
{
    private Camera? camera;

    public override Task OnModelUpdated()
    {
        // Runs the search only while no camera is held, so later model updates copy no settings. A
        // camera that is found keeps its own.
        camera ??= this.GetInChildren<Camera>() ?? AddCamera();
        return Task.CompletedTask;
    }

    /// <summary>
    /// A box without size at the camera, or at the element itself before the first update.
    /// </summary>
    public override Bounds GetBounds() => new((camera?.Transform ?? Transform).Position, Vector3.Zero);

    private Camera AddCamera()
    {
        var added = SceneObject.AddComponent<Camera>();
        // Without a living source camera, the new one keeps the engine's defaults.
        if (model is CameraElementModel { Camera: { IsDestroyed: false } source })
        {
            added.Depth = source.Depth;
            added.Mask = source.Mask;
            added.Clear = source.Clear;
            added.Background = source.Background;
            added.Viewport = source.Viewport;
            added.Target = source.Target;
            added.Near = source.Near;
            added.Far = source.Far;
            added.IsOrthographic = source.IsOrthographic;
            added.OrthographicSize = source.OrthographicSize;
            added.FieldOfView = source.FieldOfView;
        }

        return added;
    }
}
