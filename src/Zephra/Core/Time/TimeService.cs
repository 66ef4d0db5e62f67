/*
 * Forwards to App.Clock for this machine and to CurrentServerTime for the backend.
 */
namespace Zephra.Core;

public sealed class TimeService : ITimeService
{
    public DateTime GetSystemTime() => App.Clock.UtcNow;

    public DateTime GetServerTime() => CurrentServerTime.UtcNow;

    public DateTime GetServerTimeLocal() => CurrentServerTime.LocalNow;
}
