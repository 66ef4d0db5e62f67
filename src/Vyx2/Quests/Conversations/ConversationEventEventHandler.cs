/*
 * Turns an answer from a conversation into a change of the quest whose id is the event's data.
 * Execute chooses one task by the event's type and does not await it, so the publisher goes on
 * before the quest has changed. The tasks that change a quest look it up by id when they run; the
 * one for reward items only publishes another event.
 */
using System.Numerics;
using Vyx2.Rewards;

namespace Vyx2.Quests;

/// <summary>Changes the player's quests according to his answers in conversations.</summary>
public sealed class ConversationEventEventHandler : IEventHandler<ConversationEvent>
{
    public void Execute(ConversationEvent e)
    {
        var id = e.Data ?? "";
        // AcceptQuest is listed so that it does not fall into the last case. An unknown type
        // throws here, in the caller of Execute, and not inside the detached task.
        var work = e.Type switch
        {
            ConversationEventType.AcceptQuest => Task.CompletedTask,
            ConversationEventType.ActuallyAcceptQuest => AcceptQuest(id),
            ConversationEventType.DeclineQuest => DeclineQuest(id),
            ConversationEventType.ClaimQuestRewards => ClaimQuestRewards(id),
            ConversationEventType.CompleteQuestPart => CompleteQuestPart(id),
            ConversationEventType.TryGetRewardItemsForQuest => GetRewardItems(id),
            _ => throw new ArgumentOutOfRangeException(nameof(e), e.Type, "No such answer is known."),
        };
        work.Detach("ConversationEventEventHandler - Quest: " + id);
    }

    private static async Task AcceptQuest(string id)
    {
        // An empty id is passed over silently, while an id that finds no quest is reported below.
        if (id.Length == 0)
            return;

        if (await QuestManager.TryGetQuest(id) is { } quest)
            await quest.AcceptQuest();
        else
            Report.Error("ConversationEventEventHandler - Quest not found", id);
    }

    private static async Task DeclineQuest(string id)
    {
        if (await QuestManager.TryGetQuest(id) is { } quest)
            await QuestManager.SetQuestActiveState(quest, active: false);
        else
            Log.Warning($"There is no quest {id} to decline");
    }

    private static async Task ClaimQuestRewards(string id)
    {
        // The second operand runs only if the quest was found. The effect below has to wait for a
        // successful completion, because it shows the player his fame, coins and diamonds.
        if (await QuestManager.TryGetQuest(id) is not { } quest || !await QuestManager.SetServerQuestAsCompleted(quest))
        {
            Log.Warning($"Quest {id} could not be set as completed");
            return;
        }

        var (fame, coins, diamonds) = quest.GetRewardsData();
        SpecialEffectMovement.Instance.PlayAnimation(Vector3.Zero, fame, coins, diamonds);
    }

    private static async Task CompleteQuestPart(string id)
    {
        // A missing, inactive or completed quest gets the same report. Otherwise one answer
        // completes one thing: the current part if it is still open, or else the whole quest, and
        // that only if it is online.
        if (await QuestManager.TryGetQuest(id) is not { IsActive: true, Completed: false } quest)
            Report.Error("ConversationEventEventHandler - Quest not found", id);
        else if (quest.CurrentPart is { Completed: false } part)
            await part.Complete();
        else if (quest.IsOnline)
            await quest.Complete();
    }

    private static Task GetRewardItems(string id)
    {
        EventBus.Instance.Publish(new CollectsEvent(CollectsEventType.SHOW_COLLECTS, id + "_quest_reward"));
        return Task.CompletedTask;
    }
}
