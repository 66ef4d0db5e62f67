/*
 * Tells receivers of an AppEvent which program-wide change it reports.
 */
namespace Zephra.Core;

public enum AppEventType
{
    GAME_NEEDS_UPDATE = 0,
    GAME_UNDER_MAINTENANCE = 1,
    APPLICATION_QUIT = 2,
    APPLICATION_FOCUS = 3,
}
