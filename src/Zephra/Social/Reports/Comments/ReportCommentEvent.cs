using Zephra.Creations;

namespace Zephra.Social;

/// <summary>Opens the screens with which the player reports a comment.</summary>
/// <param name="comment">The comment.</param>
/// <param name="deletable">Whether the player may delete the comment, because it belongs to one of his own creations.</param>
public sealed class ReportCommentEvent(UserComment comment, bool deletable) : EventBase
{
    public UserComment Comment { get; } = comment;

    public bool Deletable { get; } = deletable;
}
