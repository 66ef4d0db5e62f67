namespace Zephra.Analytics;

/// <summary>Follows the player along named ways through the game, and reports each step to the next place.</summary>
public interface IAnalyticsPathManager
{
    /// <summary>Begins a path, again where the player was on it already.</summary>
    void StartPath(string path, string location, string clientSource);

    /// <summary>Reports the step from the last place. On a path that nobody started the first place is only remembered.</summary>
    void TraversePath(string path, string location, string clientSource);

    void EndPath(string path);

    /// <summary>Ends all paths.</summary>
    void Reset();
}
