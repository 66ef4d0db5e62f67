namespace Zephra.Account;

public enum SessionEventType
{
    /// <summary>The next player must not find this one's login.</summary>
    CLEAR_CURRENT_SESSION = 0,
    FAILED_TO_REFRESH_TOKEN = 1,

    /// <summary>The player is out, but may come back without his password.</summary>
    CLEAR_IS_LOGGED_IN = 2,
}
