namespace Zephra.Analytics;

/// <summary>Reports how players move along named paths, such as the login: each step from one place to the next is an event.</summary>
public interface IAnalyticsPathManager
{
    /// <summary>Starts a path. If the player is already on it, the path begins anew.</summary>
    void StartPath(string path, string location, string clientSource);

    /// <summary>Reports the step from the last place to this one. If the path was not started, this only remembers the place.</summary>
    void TraversePath(string path, string location, string clientSource);

    void EndPath(string path);

    /// <summary>Ends all paths.</summary>
    void Reset();
}
