/*
 * Selects the help page that LockedProfileEventHandler opens for an event.
 */
namespace Zephra.Account;

public enum LockedProfileEventType
{
    OPEN_SAFETY = 0,
    OPEN_SAFETY_FIRST_TIME = 1,
    OPEN_HELP = 2,
    OPEN_PRIVACY = 3,
    OPEN_TERMS = 4,
}
