namespace Zephra.Creations;

/// <summary>What a comment stands below.</summary>
public enum CommentEntityType
{
    UGC = 0,
    NEWS = 1,
    ORRIN = 2,
}
