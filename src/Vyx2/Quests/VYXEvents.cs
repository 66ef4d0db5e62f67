namespace Vyx2.Quests;

/// <summary>The names of the events that flow graphs wait for, and what comes with them.</summary>
public static class VYXEvents
{
    /// <summary>Each page that a conversation shows; with its id.</summary>
    public const string ConversationOpened = "ConversationOpened";

    /// <summary>With a triple: conversation id, <see cref="ConversationEventType"/>, data.</summary>
    public const string ConversationResult = "ConversationResult";

    public const string ConversationClosed = "ConversationClosed";
    public const string WelcomeScreenReached = "WelcomeScreenReached";

    /// <summary>With the quest's id, as <see cref="QuestAbandoned"/>, <see cref="QuestProgressed"/> and <see cref="QuestProgressFailed"/>.</summary>
    public const string QuestAccepted = "QuestAccepted";

    /// <summary>With a pair: quest id, and a triple of fame, coins and diamonds.</summary>
    public const string QuestCompleted = "QuestCompleted";

    /// <summary>With an <see cref="IntroQuestId"/>, as <see cref="QuestInterruptApproved"/>.</summary>
    public const string QuestReadyToContinue = "QuestReadyToContinue";

    public const string QuestAbandoned = "QuestAbandoned";
    public const string QuestInterruptApproved = "QuestInterruptApproved";
    public const string QuestProgressed = "QuestProgressed";
    public const string QuestProgressFailed = "QuestProgressFailed";
    public const string SceneLoaded = "SceneLoaded";
    public const string ChatroomLoaded = "ChatroomLoaded";
    public const string ChatroomNameLoaded = "ChatroomNameLoaded";

    /// <summary>With a <see cref="ChatRoomKind"/>.</summary>
    public const string ChatroomEntered = "ChatroomEntered";

    public const string UiLoaded = "UiLoaded";

    /// <summary>With the type of the goal.</summary>
    public const string DailyQuestProgressedEvent = "DailyQuestProgressEvent";

    public const string UGCBrowserLoaded = "UGCBrowserLoaded";
    public const string QuestsFetched = "QuestsFetched";

    /// <summary>With the id of the first item in the shop.</summary>
    public const string SingleItemPurchased = "SingleItemPurchased";

    public const string BalanceChanged = "BalanceChanged";
    public const string IntroQuestSelectorOpened = "IntroQuestSelectorOpened";
    public const string IntroQuestSelectorClosed = "IntroQuestSelectorClosed";
    public const string LevelGatingLeveledUp = "LevelGatingLeveledUp";
    public const string ViewLoaded = "ViewLoaded";
}
