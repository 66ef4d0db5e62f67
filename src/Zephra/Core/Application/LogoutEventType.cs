namespace Zephra.Core;

public enum LogoutEventType
{
    PROMPT_LOGOUT_CONFIRMATION = 0,
    LOGOUT = 1,

    /// <summary>The player has been logged out.</summary>
    LOGGED_OUT = 2,
    LOGOUT_KEEP_CREDENTIALS = 3,
}
