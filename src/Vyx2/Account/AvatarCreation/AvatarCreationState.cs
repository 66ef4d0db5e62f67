namespace Vyx2.Account;

public enum AvatarCreationState
{
    SelectGender = 0,

    /// <summary>The same choice for a player who is already signed in. A sign greets him by his name.</summary>
    WelcomeSign = 1,
    CustomizeAvatar = 2,
    CreateUserName = 3,
}
