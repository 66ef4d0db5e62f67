namespace Zephra.Creations;

/// <summary>What a comment is to the one who reads it.</summary>
public enum CommentStatus
{
    EntityOwner = 0,
    CommentOwner = 1,
    OtherUser = 2,
    DeletedComment = 3,
    BlockedComment = 4,
}
