namespace Zephra.Social;

/// <summary>The period from which scores count. The names are sent to the service.</summary>
public enum TimeScope
{
    ALL_TIME = 0,
    WEEKLY = 1,
}
