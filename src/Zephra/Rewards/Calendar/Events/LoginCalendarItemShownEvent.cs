namespace Zephra.Rewards;

/// <summary>The popup of a goal's item has gone. An item that was not claimed there waits among the other rewards.</summary>
public sealed class LoginCalendarItemShownEvent(string collectType) : EventBase
{
    public string CollectType { get; } = collectType;
}
