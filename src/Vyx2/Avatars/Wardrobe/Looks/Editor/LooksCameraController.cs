using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Moves the picture on the phone, and only for what begins there.</summary>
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

    /// <summary>Beside the picture the wheel scrolls the shop.</summary>
    protected override float GetMouseScrollDelta() => IsInputWithinCameraViewport() ? base.GetMouseScrollDelta() : 0f;
}
