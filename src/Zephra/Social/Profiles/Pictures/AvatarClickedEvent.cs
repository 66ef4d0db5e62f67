namespace Zephra.Social;

/// <summary>The player has clicked the picture of an avatar.</summary>
public sealed class AvatarClickedEvent(Profile profile) : EventBase
{
    public Profile Profile { get; } = profile;
}
