namespace Vyx2.Rooms;

/// <summary>How an avatar goes out through a door.</summary>
public sealed class ExitChatroomAnimationConfig : ConfigAsset
{
    public Color FadeToColor { get; init; }

    public float ColorFadeDuration { get; init; }

    /// <summary>World units per second.</summary>
    public float WalkingSpeed { get; init; }

    public float TotalDuration { get; init; }
}
