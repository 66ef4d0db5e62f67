namespace Vyx2.Rooms;

/// <summary>Which template each kind of bubble is made of.</summary>
public sealed class SpeechBubbleConfig : ConfigAsset
{
    public static SpeechBubbleConfig Instance => App.Resources.Load<SpeechBubbleConfig>("config/SpeechBubbleConfig");

    public Dictionary<SpeechBubbleType, string> SpeechBubbleAssets { get; init; } = [];
}
