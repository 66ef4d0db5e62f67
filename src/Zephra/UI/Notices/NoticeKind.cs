namespace Zephra.UI;

/// <summary>The kinds of notices that appear without being asked for.</summary>
public enum NoticeKind
{
    /// <summary>The host character comments on what the player is doing.</summary>
    Answer,

    /// <summary>Confirms that a purchase has arrived.</summary>
    Purchase,
    Level,

    /// <summary>Somebody has agreed to what the player asked for.</summary>
    Yes,

    /// <summary>Explains what the player has just found.</summary>
    Find,
    Tour,

    /// <summary>A message of the host character that disappears by itself.</summary>
    Banner,

    /// <summary>Something that the player has won or earned.</summary>
    Reward,

    /// <summary>The login calendar with the gift of the day.</summary>
    Calendar,

    /// <summary>The beginning of a new story.</summary>
    Story,

    /// <summary>What else greets the player in his first room, such as news and offers.</summary>
    Greeting,

    /// <summary>A hint, or a talk about a quest.</summary>
    Hint,
}
