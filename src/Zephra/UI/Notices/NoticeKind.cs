namespace Zephra.UI;

/// <summary>Why something appears that nobody has asked for.</summary>
public enum NoticeKind
{
    /// <summary>A word of the host about what the player does just now.</summary>
    Answer,

    /// <summary>The player has just paid, and wants to know that it arrived.</summary>
    Purchase,
    Level,

    /// <summary>Somebody has said yes to him.</summary>
    Yes,

    /// <summary>What it is that he has just found.</summary>
    Find,
    Tour,

    /// <summary>A word of the host that leaves by itself.</summary>
    Banner,

    /// <summary>What he has won or earned.</summary>
    Reward,

    /// <summary>What there is for who comes on this day.</summary>
    Calendar,

    /// <summary>How a new story begins.</summary>
    Story,

    /// <summary>That a festival has begun.</summary>
    Festival,

    /// <summary>What else greets him, reminds him or gives him a hint.</summary>
    Greeting,
}
