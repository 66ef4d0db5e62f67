namespace Zephra.Account;

public enum LoginEventType
{
    CREATE_LOGIN = 0,
    AUTO_LOGIN = 1,
    AUTO_LOGIN_SUCCESSFUL = 2,
    AUTO_LOGIN_FAILED = 3,
    CREATE_LOGIN_FAILED = 4,
    HISTORY_LOGIN_FAILED = 5,
    LOGIN_WITH_HISTORY_DATA = 6,
    TOKEN_LOGIN_SUCCESSFUL = 7,

    /// <summary>The player is signed in with one of his profiles.</summary>
    LOGIN_SUCCESSFUL = 8,
    LOGIN = 9,
    LOGIN_FAILED = 10,

    /// <summary>The login was accepted, but its profile is not chosen yet.</summary>
    LOGIN_TOKEN_RECEIVED = 11,
    GUEST_LOGIN_CREATED = 12,
    USERNAME_VALIDATED = 13,
    LOGIN_DEACTIVATED = 14,
}
