namespace Vyx2.Quests.Seasons;

/// <summary>Opens the season's reward track.</summary>
public sealed class OpenSeasonalProgressViewEvent : EventBase;
