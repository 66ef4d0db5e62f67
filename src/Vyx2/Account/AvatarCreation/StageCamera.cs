using Engine.Drawing;

namespace Vyx2.Account;

/// <summary>Adjusts the camera to the size of the canvas, so that the avatars stay behind their buttons in every shape of the window.</summary>
public sealed class StageCamera : Component
{
    /// <summary>The length in the world that corresponds to one unit of the canvas.</summary>
    [Authored]
    private float WorldPerUnit { get; set; }

    protected override void OnLateFrame()
    {
        if (Managers.UIManager.RootCanvas is { } canvas)
            this.Get<Camera>()!.OrthographicSize = WorldPerUnit * canvas.RectTransform.Height / 2f;
    }
}
