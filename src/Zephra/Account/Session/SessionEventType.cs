namespace Zephra.Account;

public enum SessionEventType
{
    /// <summary>Forgets the player's login completely, so that the next player does not find it.</summary>
    CLEAR_CURRENT_SESSION = 0,
    FAILED_TO_REFRESH_TOKEN = 1,

    /// <summary>Signs the player out; his password stays stored.</summary>
    CLEAR_IS_LOGGED_IN = 2,
}
