namespace Zephra.Net;

/// <summary>Published when the machine has slept.</summary>
public sealed class AwakenedEvent(TimeSpan slept) : EventBase
{
    public TimeSpan Slept { get; } = slept;
}
