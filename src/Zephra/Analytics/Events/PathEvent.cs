namespace Zephra.Analytics;

/// <summary>The player went from one place of a named path to another; see <see cref="IAnalyticsPathManager"/>.</summary>
public sealed class PathEvent(string name, string origin, string destination, string clientSource) : QuillfenBaseEvent("path_event", clientSource)
{
    public string Name { get; } = name;

    public string Origin { get; } = origin;

    public string Destination { get; } = destination;
}
