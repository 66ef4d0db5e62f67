using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Settings for speech bubbles: the template of each kind, and the margins of the screen that they must keep free.</summary>
public sealed class SpeechBubbleConfig : ConfigAsset
{
    public static SpeechBubbleConfig Instance => App.Resources.Load<SpeechBubbleConfig>("config/SpeechBubbleConfig");

    public Dictionary<SpeechBubbleType, string> SpeechBubbleAssets { get; init; } = [];

    public float TopBar { get; init; }

    public float SideMargin { get; init; }

    /// <summary>The part of a canvas where bubbles may be, measured from its lower-left corner.</summary>
    public Rect GetFreeArea(Vector2 canvas) => Rect.FromEdges(SideMargin, 0f, canvas.X - SideMargin, canvas.Y - TopBar);
}
