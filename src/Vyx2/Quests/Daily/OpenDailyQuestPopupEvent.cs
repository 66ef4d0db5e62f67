namespace Vyx2.Quests;

/// <summary>Asks for the popup with the goals of the day.</summary>
public sealed class OpenDailyQuestPopupEvent : EventBase;
