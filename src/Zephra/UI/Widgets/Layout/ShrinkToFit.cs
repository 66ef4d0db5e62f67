using System.Numerics;

namespace Zephra.UI;

/// <summary>Draws a part of a fixed size smaller where its parent has no room for it.</summary>
public sealed class ShrinkToFit : Component
{
    protected override void OnLateFrame()
    {
        if (Transform.Parent is not RectTransform { Width: > 0f, Height: > 0f } room)
            return;

        var scale = MathF.Min(1f, MathF.Min(room.Width / RectTransform.Width, room.Height / RectTransform.Height));
        if (scale != Transform.LocalScale.X)
            Transform.LocalScale = new Vector3(scale, scale, 1f);
    }
}
