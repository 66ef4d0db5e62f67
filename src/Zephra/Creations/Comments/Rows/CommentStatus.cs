namespace Zephra.Creations;

/// <summary>What decides which actions a reader has on a comment.</summary>
public enum CommentStatus
{
    EntityOwner = 0,
    CommentOwner = 1,
    OtherUser = 2,
    DeletedComment = 3,
    BlockedComment = 4,
}
