using Zephra.Social;

namespace Zephra.Avatars;

/// <summary>The player has clicked an avatar in a room.</summary>
public sealed class AvatarEvent(AvatarEventType type, Profile? profile) : EventBase
{
    public AvatarEventType Type { get; } = type;

    /// <summary>The player whom the avatar belongs to. At first this profile may contain only an id.</summary>
    public Profile? SelectedProfile { get; set; } = profile;
}
