using Zephra.Net;

namespace Zephra.Analytics;

/// <summary>Sends the game's events to the analytics service.</summary>
public interface IQuillfenService : IService;
