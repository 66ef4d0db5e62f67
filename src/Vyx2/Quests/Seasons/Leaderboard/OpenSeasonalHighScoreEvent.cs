namespace Vyx2.Quests.Seasons;

/// <summary>Opens the season's leaderboard.</summary>
public sealed class OpenSeasonalHighScoreEvent : EventBase;
