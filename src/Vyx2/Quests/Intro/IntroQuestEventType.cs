/*
 * Tells which change in a tour part an IntroQuestEvent reports.
 */
namespace Vyx2.Quests;

public enum IntroQuestEventType
{
    Accepted = 0,
    Abandoned = 1,
    Completed = 2,
}
