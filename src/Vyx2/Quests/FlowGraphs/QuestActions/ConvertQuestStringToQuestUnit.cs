namespace Vyx2.Quests;

/// <summary>Converts the text id of a step of the guided tour to an <see cref="IntroQuestId"/>.</summary>
public sealed class ConvertQuestStringToQuestUnit : ActionUnit
{
    private readonly ValueInput<string> questStringId;
    private IntroQuestId result;

    public ConvertQuestStringToQuestUnit()
    {
        questStringId = AddValueInput("QuestStringId", "");
        AddValueOutput("result", () => result);
    }

    protected override void Run() =>
        result = string.IsNullOrEmpty(questStringId.Value) ? IntroQuestId.none : Enum.Parse<IntroQuestId>(questStringId.Value, ignoreCase: true);
}
