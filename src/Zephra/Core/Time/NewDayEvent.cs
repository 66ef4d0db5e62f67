namespace Zephra.Core;

/// <summary>The town's day has turned. What caches keep <see cref="CacheStrategyBase{T, TSelf}.ForToday"/> is forgotten already; open screens show the new day.</summary>
public sealed class NewDayEvent : EventBase;
