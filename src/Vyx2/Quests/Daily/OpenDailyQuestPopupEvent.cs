namespace Vyx2.Quests;

/// <summary>Opens the popup with the daily goals.</summary>
public sealed class OpenDailyQuestPopupEvent : EventBase;
