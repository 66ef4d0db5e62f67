namespace Zephra.Social;

/// <summary>Which scores count; sent by name.</summary>
public enum TimeScope
{
    ALL_TIME = 0,
    WEEKLY = 1,
}
