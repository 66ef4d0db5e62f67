namespace Vyx2.Quests;

/// <summary>Adds one step to the progress of a quest.</summary>
public sealed class ProgressQuest : QuestActionUnit
{
    private readonly ValueInput<string> questIdString;

    public ProgressQuest()
        : base("Error progressing quest") => questIdString = AddValueInput("QuestIdString", "");

    protected override async Task Change()
    {
        var id = questIdString.Value is { Length: > 0 } text ? text : QuestId.Value.ToString();
        if (id == nameof(IntroQuestId.none))
            return;

        Quest quest;
        try
        {
            quest = await Find(id);
        }
        catch
        {
            FlowEvents.Raise(VYXEvents.QuestProgressFailed, id);
            throw;
        }

        // This call reports success and failure by itself.
        await QuestManager.SetQuestPartAsCompletedOnServer(quest);
    }
}
