/*
 * Carries quest definitions, which hold no player's progress; the array starts empty.
 */
namespace Vyx2.Quests;

public sealed class QuestsDefinitions
{
    public QuestData[] QuestDefinitions { get; set; } = [];
}
