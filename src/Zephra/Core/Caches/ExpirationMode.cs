namespace Zephra.Core;

public enum ExpirationMode
{
    None = 0,

    /// <summary>The timeout counts from the last access.</summary>
    Sliding = 1,

    /// <summary>The timeout counts from the creation.</summary>
    Absolute = 2,
}
