/*
 * Carries the kind of a profile event and its player, as an object or only an id, to
 * ProfileEventHandler.
 */
namespace Zephra.Social;

/// <summary>Opens a player's profile, or reports a change in it.</summary>
public sealed class ProfileEvent : EventBase
{
    public ProfileEvent(ProfileEventType type) => Type = type;

    public ProfileEvent(ProfileEventType type, Profile? profile)
        : this(type) => (TargetProfile, TargetProfileId) = (profile, profile?.Id);

    /// <summary>
    /// Leaves TargetProfile null, so handlers must use the id.
    /// </summary>
    public ProfileEvent(ProfileEventType type, string? profileId)
        : this(type) => TargetProfileId = profileId;

    public ProfileEventType Type { get; }

    public Profile? TargetProfile { get; }

    public string? TargetProfileId { get; }
}
