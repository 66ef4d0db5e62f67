namespace Vyx2.Quests;

/// <summary>Starts a quest. For quests that guide the player step by step, the rest of the screen can be blocked first.</summary>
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
            // Without an active quest nothing would show the player a way through the shields.
            if (!isActive)
                ShieldManager.Instance.LowerShields();
        }
    }
}
