namespace Zephra.Core;

/// <summary>
/// A new game day has begun. Values that are cached <see cref="CacheStrategyBase{T, TSelf}.ForToday"/> have expired by now; open
/// screens show the new day.
/// </summary>
public sealed class NewDayEvent : EventBase;
