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

    /// <summary>What greets him, tells of the season or gives him a hint.</summary>
    Greeting,
    Reward,
    Tour,

    /// <summary>A word of the host that leaves by itself.</summary>
    Banner,
}
