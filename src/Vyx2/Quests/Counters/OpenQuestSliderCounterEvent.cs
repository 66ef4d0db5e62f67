namespace Vyx2.Quests;

/// <summary>Opens the small panel that shows the player's progress in a quest.</summary>
/// <param name="questId">Id of the quest.</param>
/// <param name="iconPath">Asset key of the panel's picture.</param>
/// <param name="textKey">Localisation key of the text that says how much is left to do.</param>
public sealed class OpenQuestSliderCounterEvent(string questId, string iconPath, string textKey) : EventBase
{
    public string QuestId { get; } = questId;

    public string IconPath { get; } = iconPath;

    public string TextKey { get; } = textKey;
}
