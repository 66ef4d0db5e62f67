/*
 * Carries the progress in one quest, which is null until set.
 */
namespace Vyx2.Quests;

public sealed class SingleQuestData
{
    public PersonalQuestData? Quest { get; set; }
}
