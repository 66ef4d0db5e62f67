namespace Vyx2.Quests.Seasons;

/// <summary>The list of those who have found the most in the season is to open.</summary>
public sealed class OpenSeasonalHighScoreEvent : EventBase;
