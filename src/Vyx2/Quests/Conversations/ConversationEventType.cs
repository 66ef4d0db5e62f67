namespace Vyx2.Quests;

/// <summary>What an answer in a conversation means for a quest.</summary>
public enum ConversationEventType
{
    /// <summary>Does not accept the quest itself. Only flow graphs react to it.</summary>
    AcceptQuest = 0,
    DeclineQuest = 1,
    ClaimQuestRewards = 2,
    CompleteQuestPart = 3,
    TryGetRewardItemsForQuest = 4,
    ActuallyAcceptQuest = 5,
}
