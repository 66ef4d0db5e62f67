namespace Zephra.Core;

public enum ExpirationMode
{
    None = 0,

    /// <summary>Counts from the last access.</summary>
    Sliding = 1,

    /// <summary>Counts from the creation.</summary>
    Absolute = 2,
}
