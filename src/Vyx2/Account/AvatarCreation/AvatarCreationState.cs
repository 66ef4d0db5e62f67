namespace Vyx2.Account;

public enum AvatarCreationState
{
    SelectGender = 0,

    /// <summary>The same choice, for a player who is signed in and greeted by his name.</summary>
    WelcomeSign = 1,
    CustomizeAvatar = 2,
    CreateUserName = 3,
}
