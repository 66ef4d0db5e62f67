namespace Vyx2.Quests;

/// <summary>The player has done something that a goal of the day may count.</summary>
public sealed class DailyQuestClientProgressEvent(string progressType) : EventBase
{
    public string ProgressType { get; } = progressType;
}
