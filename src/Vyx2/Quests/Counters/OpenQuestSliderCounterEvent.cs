namespace Vyx2.Quests;

/// <summary>Asks for the little panel that counts how far the player is in a quest.</summary>
/// <param name="questId">The quest.</param>
/// <param name="iconPath">The key of the panel's picture.</param>
/// <param name="textKey">Says how much is left.</param>
public sealed class OpenQuestSliderCounterEvent(string questId, string iconPath, string textKey) : EventBase
{
    public string QuestId { get; } = questId;

    public string IconPath { get; } = iconPath;

    public string TextKey { get; } = textKey;
}
