namespace Vyx2.Quests;

public static class IntroQuestEventNames
{
    /// <summary>Comes with the <see cref="IntroQuestId"/> of the quest that is to be shown.</summary>
    public const string IntroQuestUIEvent = "IntroQuestUIEvent";
}
