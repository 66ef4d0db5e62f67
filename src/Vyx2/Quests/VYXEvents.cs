namespace Vyx2.Quests;

/// <summary>Names of the events that start flow graphs. Each comment says which value is passed with the event.</summary>
public static class VYXEvents
{
    /// <summary>Raised for each page that a conversation shows, with the conversation's id.</summary>
    public const string ConversationOpened = "ConversationOpened";

    /// <summary>Passes the conversation's id, a <see cref="ConversationEventType"/> and its data as a tuple.</summary>
    public const string ConversationResult = "ConversationResult";

    public const string ConversationClosed = "ConversationClosed";
    public const string WelcomeScreenReached = "WelcomeScreenReached";

    /// <summary>
    /// Passes the quest's id, like <see cref="QuestAbandoned"/>, <see cref="QuestProgressed"/> and <see cref="QuestProgressFailed"/>.
    /// </summary>
    public const string QuestAccepted = "QuestAccepted";

    /// <summary>Passes the quest's id, and its rewards in fame, coins and diamonds as a nested tuple.</summary>
    public const string QuestCompleted = "QuestCompleted";

    /// <summary>Passes an <see cref="IntroQuestId"/>, like <see cref="QuestInterruptApproved"/>.</summary>
    public const string QuestReadyToContinue = "QuestReadyToContinue";

    public const string QuestAbandoned = "QuestAbandoned";
    public const string QuestInterruptApproved = "QuestInterruptApproved";
    public const string QuestProgressed = "QuestProgressed";
    public const string QuestProgressFailed = "QuestProgressFailed";
    public const string SceneLoaded = "SceneLoaded";
    public const string ChatroomLoaded = "ChatroomLoaded";
    public const string ChatroomNameLoaded = "ChatroomNameLoaded";

    /// <summary>Passes a <see cref="ChatRoomKind"/>.</summary>
    public const string ChatroomEntered = "ChatroomEntered";

    public const string UiLoaded = "UiLoaded";

    /// <summary>Passes the id of the daily goal.</summary>
    public const string DailyQuestProgressedEvent = "DailyQuestProgressEvent";

    public const string UGCBrowserLoaded = "UGCBrowserLoaded";
    public const string QuestsFetched = "QuestsFetched";

    /// <summary>Passes the shop id of the first item that was bought.</summary>
    public const string SingleItemPurchased = "SingleItemPurchased";

    public const string BalanceChanged = "BalanceChanged";
    public const string IntroQuestSelectorOpened = "IntroQuestSelectorOpened";
    public const string IntroQuestSelectorClosed = "IntroQuestSelectorClosed";
    public const string LevelGatingLeveledUp = "LevelGatingLeveledUp";
    public const string StandingChanged = "StandingChanged";
    public const string ViewLoaded = "ViewLoaded";
}
