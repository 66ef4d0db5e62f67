namespace Zephra.Analytics;

public sealed class AnalyticsPathManager(IEventBus eventBus) : IAnalyticsPathManager
{
    private readonly Dictionary<string, string> locations = [];

    public void StartPath(string path, string location, string clientSource)
    {
        locations[path] = QuillfenPathConstants.INIT;
        TraversePath(path, location, clientSource);
    }

    public void TraversePath(string path, string location, string clientSource)
    {
        var isKnown = locations.TryGetValue(path, out var origin);
        locations[path] = location;
        if (isKnown)
            eventBus.Publish(new AnalyticsEvent(AnalyticsEventType.SEND, AnalyticsPayload.ConfigurePathEvent(path, origin!, location, clientSource)));
    }

    public void EndPath(string path) => locations.Remove(path);

    public void Reset() => locations.Clear();
}
