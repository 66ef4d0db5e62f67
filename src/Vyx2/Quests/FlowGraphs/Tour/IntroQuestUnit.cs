namespace Vyx2.Quests;

/// <summary>Remembers that the flow has passed this unit.</summary>
public sealed class IntroQuestUnit : ActionUnit
{
    private bool result;

    public IntroQuestUnit()
        : base("inputTrigger", "outputTrigger")
    {
        AddValueInput<ConversationEventType>("Event");
        AddValueOutput("result", () => result);
    }

    protected override void Run() => result = true;
}
