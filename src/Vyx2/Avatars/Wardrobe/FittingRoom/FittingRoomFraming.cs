using System.Numerics;
using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Shows the avatar in the part of the window that the shop leaves free: beside the shop in a wide window, above it in a tall one.</summary>
public sealed class FittingRoomFraming : ZephraBehaviour
{
    private Vector2 framedSize;

    [Authored]
    private ClothesshopCameraSwitchController Cameras { get; set; } = null!;

    /// <summary>The length of the shop along the window's longer side, as a fraction of the shorter side.</summary>
    [Authored]
    private float ShopLength { get; set; }

    /// <summary>The horizontal position of the avatar in the free part, from 0 for the left edge to 1 for the right edge.</summary>
    [Authored]
    private float AvatarAt { get; set; }

    protected override void OnAwake() => Frame();

    protected override void OnUpdate()
    {
        if (App.Screen.Size == framedSize)
            return;

        Frame();
        Cameras.CameraBoundsController.SetupBounds();
        Cameras.ShowInitialView();
    }

    private void Frame()
    {
        var size = framedSize = App.Screen.Size;
        var covered = ShopLength * SquareWindowFitter.ScaleFor(size) * MathF.Min(size.X, size.Y) / MathF.Max(size.X, size.Y);
        var offset = Cameras.CameraFocusOffset;
        (offset.Camera.Viewport, offset.KeepTargetAtPos) = size.Y > size.X
            ? (new Rect(0f, covered, 1f, 1f - covered), AvatarAt)
            : (new Rect(0f, 0f, 1f, 1f), AvatarAt * (1f - covered));
    }
}
