namespace Zephra.Rewards;

/// <summary>The popup that shows a goal's item was closed. If the player did not claim the item there, it waits among his other rewards.</summary>
public sealed class LoginCalendarItemShownEvent(string collectType) : EventBase
{
    public string CollectType { get; } = collectType;
}
