namespace Vyx2.Avatars;

public enum AvatarCreatorEventType
{
    GENDER_SELECTED = 0,
    OPEN = 1,
    CLOSE = 2,
    AVATAR_CUSTOMIZATION_FINISHED = 3,

    /// <summary>The new player has a login now, which can own what his avatar wears.</summary>
    CREATE_USER_AVATAR = 4,

    /// <summary>The player has a profile, perhaps from another game, but no avatar in this one.</summary>
    CREATE_AVATAR_FOR_EXISTING_USER = 5,
    ADD_ITEMS_FROM_AVATAR_TO_BASKET = 6,
}

/// <summary>A step on the way to the player's first avatar.</summary>
public sealed class AvatarCreatorEvent : EventBase
{
    public AvatarCreatorEvent(AvatarCreatorEventType type, string? gender = null) => (Type, GetGender) = (type, gender);

    public AvatarCreatorEvent(AvatarCreatorEventType type, AvatarPreview avatarPreview) => (Type, GetAvatarPreview) = (type, avatarPreview);

    public AvatarCreatorEventType Type { get; }

    public string? GetGender { get; }

    public AvatarPreview? GetAvatarPreview { get; }
}
