namespace Zephra.Social;

/// <summary>A player clicked the picture of an avatar.</summary>
public sealed class AvatarClickedEvent(Profile profile) : EventBase
{
    public Profile Profile { get; } = profile;
}
