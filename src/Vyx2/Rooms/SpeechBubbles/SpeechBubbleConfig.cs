using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Which template each kind of bubble is made of.</summary>
public sealed class SpeechBubbleConfig : ConfigAsset
{
    public static SpeechBubbleConfig Instance => App.Resources.Load<SpeechBubbleConfig>("config/SpeechBubbleConfig");

    public Dictionary<SpeechBubbleType, string> SpeechBubbleAssets { get; init; } = [];

    /// <summary>What bars and buttons take of the screen: at the top, and below that in its two corners.</summary>
    public float TopBar { get; init; }

    public Vector2 LeftCorner { get; init; }

    public Vector2 RightCorner { get; init; }

    public float SideMargin { get; init; }

    /// <summary>From the lower left of a canvas of this size.</summary>
    public (Rect Free, Rect[] Corners) GetFreeArea(Vector2 canvas)
    {
        var top = canvas.Y - TopBar;
        return (Rect.FromEdges(SideMargin, 0f, canvas.X - SideMargin, top),
            [Rect.FromEdges(0f, top - LeftCorner.Y, LeftCorner.X, canvas.Y), Rect.FromEdges(canvas.X - RightCorner.X, top - RightCorner.Y, canvas.X, canvas.Y)]);
    }
}
