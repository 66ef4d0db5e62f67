using System.Numerics;

namespace Vyx2.Avatars;

/// <summary>
/// Makes a screen for dressing smaller in a window that is too square for avatar and shop side by side. Its parts stay at the edges
/// of the window, where <see cref="Zephra.UI.ShrinkToFit"/> would draw them to the middle. It must open without a movement.
/// </summary>
public sealed class SquareWindowFitter : Component
{
    /// <summary>It keeps its size.</summary>
    private const float TopBarHeight = 140f;

    private const float NeededRatio = 1.65f;
    private const float UsualShortSide = 1000f;

    private Vector2 fittedSize;

    public static float ScaleFor(Vector2 window) => MathF.Min(1f, MathF.Max(window.X, window.Y) / MathF.Min(window.X, window.Y) / NeededRatio);

    protected override void OnFrame()
    {
        if (Transform.Parent is not RectTransform { Size: var room } || room == fittedSize)
            return;

        // The canvas has made a part of the way already.
        fittedSize = room;
        var scale = MathF.Min(1f, ScaleFor(room) * MathF.Min(room.X, room.Y) / UsualShortSide);
        var lowering = new Vector2(0f, TopBarHeight * (1f - scale));
        RectTransform.LocalScale = new Vector3(scale);
        RectTransform.SizeDelta = ((room - lowering) / scale) - room;
        RectTransform.AnchoredPosition = -lowering / 2f;
    }
}
