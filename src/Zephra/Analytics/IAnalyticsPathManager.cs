namespace Zephra.Analytics;

/// <summary>Follows the player along named ways through the game.</summary>
public interface IAnalyticsPathManager;
