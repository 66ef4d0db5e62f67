namespace Zephra.Creations;

/// <summary>How strict the text filter is with a player.</summary>
public enum PolicyType
{
    Unknown = 0,
    LessRestricted = 1,
    MoreRestricted = 2,
}
