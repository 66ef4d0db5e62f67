namespace Vyx2.Quests;

/// <summary>The player has solved what a quest was about.</summary>
/// <param name="questId">The quest.</param>
/// <param name="progressBeforeCompleting">Whether this also counts as its last step.</param>
/// <param name="token">Ends the completion; without one the player's logout does.</param>
public sealed class TriggerQuestCompleteEvent(string questId, bool progressBeforeCompleting, CancellationToken token = default) : EventBase
{
    public string QuestId { get; } = questId;

    public bool ProgressBeforeCompleting { get; } = progressBeforeCompleting;

    public CancellationToken Token { get; } = token;
}
