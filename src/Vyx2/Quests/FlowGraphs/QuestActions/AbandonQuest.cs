/*
 * Abandons a quest. The IntroQuestId wins here: the text id is read only while the other input is
 * none.
 */
namespace Vyx2.Quests;

public sealed class AbandonQuest : QuestActionUnit
{
    private readonly ValueInput<string> questIdString;

    public AbandonQuest()
        : base("Error abandoning quest") => questIdString = AddValueInput("QuestIdString", "");

    protected override async Task Change() =>
        await (await Find(QuestId.Value != IntroQuestId.none ? QuestId.Value.ToString() : questIdString.Value)).AbandonQuest();
}
