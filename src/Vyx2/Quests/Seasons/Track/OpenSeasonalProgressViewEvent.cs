namespace Vyx2.Quests.Seasons;

/// <summary>The track of the season is to open.</summary>
public sealed class OpenSeasonalProgressViewEvent : EventBase;
