namespace Vyx2.Avatars;

public enum AvatarCreatorEventType
{
    GENDER_SELECTED = 0,
    OPEN = 1,
    CLOSE = 2,
    AVATAR_CUSTOMIZATION_FINISHED = 3,

    /// <summary>A new player has registered, so that his profile can own the avatar's items.</summary>
    CREATE_USER_AVATAR = 4,

    /// <summary>The player has a profile, perhaps from another game, but no avatar in this game.</summary>
    CREATE_AVATAR_FOR_EXISTING_USER = 5,
    ADD_ITEMS_FROM_AVATAR_TO_BASKET = 6,
}
