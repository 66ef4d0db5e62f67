namespace Vyx2.Quests;

/// <summary>The names of the events that flow graphs wait for.</summary>
public static class VYXEvents
{
    public const string SceneLoaded = "SceneLoaded";
    public const string ChatroomLoaded = "ChatroomLoaded";
    public const string ChatroomNameLoaded = "ChatroomNameLoaded";
    public const string UiLoaded = "UiLoaded";
    public const string ViewLoaded = "ViewLoaded";
    public const string UGCBrowserLoaded = "UGCBrowserLoaded";
    public const string SingleItemPurchased = "SingleItemPurchased";
    public const string LevelGatingLeveledUp = "LevelGatingLeveledUp";
    public const string BalanceChanged = "BalanceChanged";
}
