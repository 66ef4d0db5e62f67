namespace Vyx2.Quests.Seasons;

/// <summary>What opens when a conversation has come to its end.</summary>
public enum SeasonalEventTriggerName
{
    OpenSeasonalProgressView = 0,
    OpenSeasonalHighscoreView = 1,
}
