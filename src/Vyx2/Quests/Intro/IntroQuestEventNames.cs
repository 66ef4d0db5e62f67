namespace Vyx2.Quests;

public static class IntroQuestEventNames
{
    /// <summary>Passes the <see cref="IntroQuestId"/> of the chapter that the player has chosen.</summary>
    public const string IntroQuestUIEvent = "IntroQuestUIEvent";
}
