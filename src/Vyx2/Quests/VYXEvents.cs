namespace Vyx2.Quests;

/// <summary>The names of the events that flow graphs wait for.</summary>
public static class VYXEvents
{
    public const string ConversationOpened = "ConversationOpened";
    public const string ConversationResult = "ConversationResult";
    public const string ConversationClosed = "ConversationClosed";
    public const string WelcomeScreenReached = "WelcomeScreenReached";
    public const string QuestAccepted = "QuestAccepted";

    /// <summary>Comes with the quest's id and what it brought: (string, (int Fame, int Soft, int Hard)).</summary>
    public const string QuestCompleted = "QuestCompleted";
    public const string QuestReadyToContinue = "QuestReadyToContinue";
    public const string QuestAbandoned = "QuestAbandoned";
    public const string QuestInterruptApproved = "QuestInterruptApproved";
    public const string QuestProgressed = "QuestProgressed";
    public const string QuestProgressFailed = "QuestProgressFailed";
    public const string SceneLoaded = "SceneLoaded";
    public const string ChatroomLoaded = "ChatroomLoaded";
    public const string ChatroomNameLoaded = "ChatroomNameLoaded";
    public const string ChatroomEntered = "ChatroomEntered";
    public const string UiLoaded = "UiLoaded";
    public const string DailyQuestProgressedEvent = "DailyQuestProgressEvent";
    public const string UGCBrowserLoaded = "UGCBrowserLoaded";
    public const string QuestsFetched = "QuestsFetched";
    public const string SingleItemPurchased = "SingleItemPurchased";
    public const string BalanceChanged = "BalanceChanged";
    public const string IntroQuestSelectorOpened = "IntroQuestSelectorOpened";
    public const string IntroQuestSelectorClosed = "IntroQuestSelectorClosed";
    public const string LevelGatingLeveledUp = "LevelGatingLeveledUp";
    public const string ViewLoaded = "ViewLoaded";
}
