namespace Zephra.Account;

public enum ModerationEventType
{
    /// <summary>A moderator wants to see a creation in the game, as players see it.</summary>
    SHOW_UGC_CONTENT = 0,

    /// <summary>The player has opened a creation; the moderation tool outside the game is told so that it can show it too.</summary>
    OPEN_UGC_IN_MOD_TOOL = 1,
}
