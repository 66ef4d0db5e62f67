namespace Zephra.Creations;

/// <summary>The relation between a comment and its reader, which decides what he may do with it.</summary>
public enum CommentStatus
{
    EntityOwner = 0,
    CommentOwner = 1,
    OtherUser = 2,
    DeletedComment = 3,
    BlockedComment = 4,
}
