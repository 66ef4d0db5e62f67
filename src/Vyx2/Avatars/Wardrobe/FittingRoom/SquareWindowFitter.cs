using System.Numerics;

namespace Vyx2.Avatars;

/// <summary>
/// Makes a dressing screen smaller if the window is too square to show avatar and shop side by side. The parts of the screen stay at
/// the edges of the window, whereas <see cref="Zephra.UI.ShrinkToFit"/> would move them to the centre. The screen must open without
/// an animation.
/// </summary>
public sealed class SquareWindowFitter : Component
{
    /// <summary>The height of the top bar, which keeps its size.</summary>
    private const float TopBarHeight = 140f;

    private const float NeededRatio = 1.65f;
    private const float UsualShortSide = 1000f;

    private Vector2 fittedSize;

    public static float ScaleFor(Vector2 window) => MathF.Min(1f, MathF.Max(window.X, window.Y) / MathF.Min(window.X, window.Y) / NeededRatio);

    protected override void OnFrame()
    {
        if (Transform.Parent is not RectTransform { Size: var room } || room == fittedSize)
            return;

        // The canvas has already applied a part of the scaling.
        fittedSize = room;
        var scale = MathF.Min(1f, ScaleFor(room) * MathF.Min(room.X, room.Y) / UsualShortSide);
        var lowering = new Vector2(0f, TopBarHeight * (1f - scale));
        RectTransform.LocalScale = new Vector3(scale);
        RectTransform.SizeDelta = ((room - lowering) / scale) - room;
        RectTransform.AnchoredPosition = -lowering / 2f;
    }
}
