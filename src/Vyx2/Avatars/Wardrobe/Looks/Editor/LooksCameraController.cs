using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Pans and zooms the picture on the phone. Touches and clicks count only if they begin on the picture.</summary>
public sealed class LooksCameraController : CameraControllerBase
{
    private bool startedOnArea;

    public bool IsInputWithinCameraViewport()
    {
        var (area, at) = (CameraMan.MainCamera.PixelArea, Centre);
        return at.X >= area.XMin && at.X < area.XMax && at.Y >= area.YMin && at.Y < area.YMax;
    }

    protected override void OnInputDown()
    {
        startedOnArea = IsInputWithinCameraViewport();
        if (startedOnArea)
            base.OnInputDown();
        else if (!TouchDownOnUI())
            UGCElementsEditor.EditorInstance?.Deselect();
    }

    protected override void OnInputMove(TouchData touch)
    {
        if (startedOnArea)
            base.OnInputMove(touch);
    }

    protected override void OnInputUp(TouchData? touch)
    {
        startedOnArea = false;
        base.OnInputUp(touch);
    }

    /// <summary>Ignores the mouse wheel outside the picture, because it scrolls the shop there.</summary>
    protected override float GetMouseScrollDelta() => IsInputWithinCameraViewport() ? base.GetMouseScrollDelta() : 0f;
}
