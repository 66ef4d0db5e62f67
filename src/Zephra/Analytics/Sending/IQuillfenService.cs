using Zephra.Net;

namespace Zephra.Analytics;

/// <summary>Sends the game's events to the analytics service.</summary>
public interface IQuillfenService : IService
{
    /// <summary>
    /// Gives 0 if the service refused the event and 1 if it accepted it. Also gives 1 if the event was skipped because nobody is
    /// signed in.
    /// </summary>
    Task<int> SendEvent(QuillfenBaseEvent quillfenEvent, CancellationToken ct = default);
}
