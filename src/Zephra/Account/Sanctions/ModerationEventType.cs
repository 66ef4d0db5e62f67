namespace Zephra.Account;

public enum ModerationEventType
{
    /// <summary>A moderator wants to see a creation as players see it.</summary>
    SHOW_UGC_CONTENT = 0,

    /// <summary>The player sees something that the moderators' tool beside the game may want to show too.</summary>
    OPEN_UGC_IN_MOD_TOOL = 1,
}
