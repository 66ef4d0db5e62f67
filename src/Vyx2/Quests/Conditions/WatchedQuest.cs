/*
 * Loads one quest on demand and translates its properties into a ConditionState. The first
 * GetState that finds the quest keeps it and subscribes to it; later calls reuse it, and Dispose
 * ends the subscription.
 */
namespace Vyx2.Quests;

/// <summary>A quest that is loaded when its state is first needed. From then on <see cref="Changed"/> reports its changes.</summary>
internal sealed class WatchedQuest(string questId, ExpectedQuestState expected) : IDisposable
{
    private Quest? quest;

    public event Action? Changed;

    public static ConditionState DoesConditionMet(Quest? quest, ExpectedQuestState expected)
    {
        // A missing or offline quest is never judged, so even NotCompleted does not count as met
        // for it.
        if (quest is not { IsOnline: true })
            return ConditionState.CannotBeDetermined;

        var isMet = expected switch
        {
            ExpectedQuestState.ActiveInHierarchy => quest.IsActiveInHierarchy,
            ExpectedQuestState.Completed => quest.Completed,
            ExpectedQuestState.Available => quest.IsAvailable,
            ExpectedQuestState.NotCompleted => !quest.Completed,
            ExpectedQuestState.ActiveInHierarchyOrCompleted => quest.IsActiveInHierarchy || quest.Completed,
            ExpectedQuestState.IsOnline => true,
            _ => false,
        };
        return isMet ? ConditionState.Met : ConditionState.NotMet;
    }

    public async Task<ConditionState> GetState(CancellationToken token)
    {
        // An empty id means that no quest is set, which callers can tell apart from a quest that
        // is not found.
        if (questId.Length == 0)
            return ConditionState.None;

        if (quest is null)
        {
            var found = await QuestManager.TryGetQuest(questId);
            token.ThrowIfCancellationRequested();
            // Checked again because another call may have stored the quest during the await;
            // subscribing twice would raise Changed twice per update.
            if (quest is null && found is not null)
            {
                quest = found;
                quest.StateUpdated += Tell;
            }
        }

        return DoesConditionMet(quest, expected);
    }

    public void Dispose() => quest?.StateUpdated -= Tell;

    private void Tell() => Changed?.Invoke();
}
