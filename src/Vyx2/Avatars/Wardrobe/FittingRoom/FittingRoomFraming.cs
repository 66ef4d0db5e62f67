using System.Numerics;
using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Shows the avatar where the shop leaves room: beside it in a wide window, above it in a high one.</summary>
public sealed class FittingRoomFraming : ZephraBehaviour
{
    private Vector2 framedSize;

    [Authored]
    private ClothesshopCameraSwitchController Cameras { get; set; } = null!;

    /// <summary>How much of the longer side the shop takes, as a part of the shorter one.</summary>
    [Authored]
    private float ShopLength { get; set; }

    /// <summary>Where the avatar stands in the rest, from 0 at the left to 1.</summary>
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
