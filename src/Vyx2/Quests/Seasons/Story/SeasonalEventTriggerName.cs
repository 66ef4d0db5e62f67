namespace Vyx2.Quests.Seasons;

/// <summary>The screen that opens at the end of a conversation.</summary>
public enum SeasonalEventTriggerName
{
    OpenSeasonalProgressView = 0,
    OpenSeasonalHighscoreView = 1,
}
