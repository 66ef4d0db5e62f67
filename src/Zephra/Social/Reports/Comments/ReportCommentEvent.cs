using Zephra.Creations;

namespace Zephra.Social;

/// <summary>The player wants to report a comment.</summary>
/// <param name="comment">The comment.</param>
/// <param name="deletable">Whether it stands below something of his own.</param>
public sealed class ReportCommentEvent(UserComment comment, bool deletable) : EventBase
{
    public UserComment Comment { get; } = comment;

    public bool Deletable { get; } = deletable;
}
