namespace Vyx2.Account;

public enum VYX2ScreenEventType
{
    SHOW_SPLASH_SCREEN = 0,
    HIDE_SPLASH_SCREEN = 1,
    TRY_SHOW_WELCOME_OFFER_BUTTON = 2,
    SHOW_SPLASH_SCREEN_WITH_NEWS = 3,
    HIDE_SPLASH_SCREEN_AND_NEWS = 4,

    /// <summary>Shows the loading screen for new players. Until it is hidden, the plain one is not shown.</summary>
    SHOW_FIRST_TIME_LOADING_SCREEN = 5,
    HIDE_FIRST_TIME_LOADING_SCREEN = 6,
    CLOSE_SPLASH_SCREEN = 7,
}
