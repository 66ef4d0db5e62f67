using Zephra.Net;

namespace Zephra.Analytics;

/// <summary>Sends the game's events to the analytics service.</summary>
public interface IQuillfenService : IService
{
    /// <summary>0 where the service refused the event; 1 where it took it, and for an event that means nothing without a player.</summary>
    Task<int> SendEvent(QuillfenBaseEvent quillfenEvent, CancellationToken ct = default);
}
