namespace Zephra.Creations;

/// <summary>The kind of thing that a comment is about.</summary>
public enum CommentEntityType
{
    UGC = 0,
    NEWS = 1,
    ORRIN = 2,
}
