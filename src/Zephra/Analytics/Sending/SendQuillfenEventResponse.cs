/*
 * Tells whether the analytics service accepted an event.
 */
namespace Zephra.Analytics;

public sealed class SendQuillfenEventResponse(bool success)
{
    public bool Success { get; } = success;
}
