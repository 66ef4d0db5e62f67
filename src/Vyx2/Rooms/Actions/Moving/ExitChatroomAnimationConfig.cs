namespace Vyx2.Rooms;

/// <summary>Settings for how an avatar leaves a room through a door.</summary>
public sealed class ExitChatroomAnimationConfig : ConfigAsset
{
    public Color FadeToColor { get; init; }

    public float ColorFadeDuration { get; init; }

    /// <summary>World units per second.</summary>
    public float WalkingSpeed { get; init; }

    public float TotalDuration { get; init; }
}
