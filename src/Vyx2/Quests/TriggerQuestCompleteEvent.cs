namespace Vyx2.Quests;

/// <summary>Requests that a quest is completed, because the player has done what it asks for.</summary>
/// <param name="questId">Id of the quest.</param>
/// <param name="progressBeforeCompleting">Whether the last step of the quest must be counted first.</param>
/// <param name="token">Cancels the request. By default it is cancelled when the player signs out.</param>
public sealed class TriggerQuestCompleteEvent(string questId, bool progressBeforeCompleting, CancellationToken token = default) : EventBase
{
    public string QuestId { get; } = questId;

    public bool ProgressBeforeCompleting { get; } = progressBeforeCompleting;

    public CancellationToken Token { get; } = token;
}
