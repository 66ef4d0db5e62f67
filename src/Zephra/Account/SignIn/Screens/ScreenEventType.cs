namespace Zephra.Account;

public enum ScreenEventType
{
    SHOW_LOGIN_SCREEN = 0,
    SHOW_LOGIN_USERNAME = 1,
    SHOW_LOGIN_PASSWORD = 2,
    SHOW_LOGIN_HISTORY = 3,
    SHOW_VIP_SCREEN = 4,

    /// <summary>Opens the list of remembered logins, or the login screen if there are none.</summary>
    SHOW_LOGIN_OR_HISTORY = 5,
    CLOSE_LOGIN_SCREEN = 6,
    SHOW_CREATE_NEW_USER = 7,
    SHOW_CREATE_USERNAME = 8,
    SHOW_GAME_SPECIFIC_OPTIONS = 9,
    SHOW_SOUND_OPTIONS = 10,
    SHOW_REDEEM_CODE = 11,
}
