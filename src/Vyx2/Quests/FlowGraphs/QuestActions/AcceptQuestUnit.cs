namespace Vyx2.Quests;

/// <summary>Begins a quest, and shields the screen first where the quest leads the player by the hand.</summary>
public sealed class AcceptQuestUnit : QuestActionUnit
{
    private readonly ValueInput<string> questIdString;
    private readonly ValueInput<bool> raiseShields;

    public AcceptQuestUnit()
        : base("Error accepting quest")
    {
        questIdString = AddValueInput("QuestIdString", "");
        raiseShields = AddValueInput("RaiseShields", false);
    }

    protected override async Task Change()
    {
        var id = questIdString.Value is { Length: > 0 } text ? text : QuestId.Value.ToString();
        if (!raiseShields.Value)
        {
            await (await Find(id)).AcceptQuest();
            return;
        }

        await ShieldManager.Instance.Open();
        var isActive = false;
        try
        {
            var quest = await Find(id);
            await quest.AcceptQuest();
            isActive = quest.IsActive;
        }
        finally
        {
            // Nobody would point at a way through them.
            if (!isActive)
                ShieldManager.Instance.LowerShields();
        }
    }
}
