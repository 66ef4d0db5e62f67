using Engine.Drawing;

namespace Vyx2.Account;

/// <summary>Keeps the camera's view in step with the canvas, so that the avatars stay behind their buttons in every shape of the window.</summary>
public sealed class StageCamera : Component
{
    /// <summary>How much of the world the shorter side of the window shows.</summary>
    [Authored]
    private float ShortSide { get; set; }

    protected override void OnLateFrame()
    {
        var camera = this.Get<Camera>()!;
        camera.OrthographicSize = ShortSide / 2f / MathF.Min(1f, camera.Aspect);
    }
}
