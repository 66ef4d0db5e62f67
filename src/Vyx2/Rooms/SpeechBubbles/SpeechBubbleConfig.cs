using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Which template each kind of bubble is made of.</summary>
public sealed class SpeechBubbleConfig : ConfigAsset
{
    public static SpeechBubbleConfig Instance => App.Resources.Load<SpeechBubbleConfig>("config/SpeechBubbleConfig");

    public Dictionary<SpeechBubbleType, string> SpeechBubbleAssets { get; init; } = [];

    public float TopBar { get; init; }

    public float SideMargin { get; init; }

    /// <summary>What the bar at the top leaves of a canvas of this size, from its lower left.</summary>
    public Rect GetFreeArea(Vector2 canvas) => Rect.FromEdges(SideMargin, 0f, canvas.X - SideMargin, canvas.Y - TopBar);
}
