namespace Vyx2.Avatars;

/// <summary>Reports a step in the creation of the player's first avatar.</summary>
public sealed class AvatarCreatorEvent : EventBase
{
    public AvatarCreatorEvent(AvatarCreatorEventType type, string? gender = null) => (Type, GetGender) = (type, gender);

    public AvatarCreatorEvent(AvatarCreatorEventType type, AvatarPreview avatarPreview) => (Type, GetAvatarPreview) = (type, avatarPreview);

    public AvatarCreatorEventType Type { get; }

    public string? GetGender { get; }

    public AvatarPreview? GetAvatarPreview { get; }
}
