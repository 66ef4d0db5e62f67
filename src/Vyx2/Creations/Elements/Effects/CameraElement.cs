using System.Numerics;
using Engine.Drawing;

namespace Vyx2.Creations;

/// <summary>Carries a camera. The game's factory builds none, or any document could take over the screen.</summary>
public sealed class CameraElement : UGCElement
{
    private Camera? camera;

    public override Task OnModelUpdated()
    {
        camera ??= this.GetInChildren<Camera>() ?? AddCamera();
        return Task.CompletedTask;
    }

    public override Bounds GetBounds() => new((camera?.Transform ?? Transform).Position, Vector3.Zero);

    private Camera AddCamera()
    {
        var added = SceneObject.AddComponent<Camera>();
        if (model is CameraElementModel { Camera: { IsDestroyed: false } source })
        {
            (added.Depth, added.Mask, added.Clear, added.Background) = (source.Depth, source.Mask, source.Clear, source.Background);
            (added.Viewport, added.Target, added.Near, added.Far) = (source.Viewport, source.Target, source.Near, source.Far);
            (added.IsOrthographic, added.OrthographicSize, added.FieldOfView) = (source.IsOrthographic, source.OrthographicSize, source.FieldOfView);
        }

        return added;
    }
}
