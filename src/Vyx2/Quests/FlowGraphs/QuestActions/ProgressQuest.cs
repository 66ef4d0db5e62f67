namespace Vyx2.Quests;

/// <summary>Counts one more step of a quest.</summary>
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

        // Tells by itself how it went.
        await QuestManager.SetQuestPartAsCompletedOnServer(quest);
    }
}
