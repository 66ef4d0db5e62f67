/*
 * Opens the selector with a single string id: a non-empty QuestIdString wins, otherwise the name
 * of the QuestId value is used, which is "none" by default.
 */
namespace Vyx2.Quests;

/// <summary>Lets the player choose a chapter of the guided tour.</summary>
public sealed class OpenIntroQuestPopup : ActionUnit
{
    private readonly ValueInput<IntroQuestId> questId;
    private readonly ValueInput<string> questIdString;

    public OpenIntroQuestPopup()
    {
        questId = AddValueInput("QuestId", IntroQuestId.none);
        questIdString = AddValueInput("QuestIdString", "");
    }

    protected override void Run() => IntroQuestSelector.Open(questIdString.Value is { Length: > 0 } id ? id : questId.Value.ToString());
}
