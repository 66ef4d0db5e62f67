/*
 * Carries the player's progress in several quests; the array starts empty, not null.
 */
namespace Vyx2.Quests;

public sealed class QuestsData
{
    public PersonalQuestData[] Quests { get; set; } = [];
}
