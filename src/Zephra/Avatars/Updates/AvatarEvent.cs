using Zephra.Social;

namespace Zephra.Avatars;

/// <summary>The player has done something with an avatar in his room.</summary>
public sealed class AvatarEvent(AvatarEventType type, Profile? profile) : EventBase
{
    public AvatarEventType Type { get; } = type;

    /// <summary>Whose avatar it is. Of some players only the id is known at first.</summary>
    public Profile? SelectedProfile { get; set; } = profile;
}
