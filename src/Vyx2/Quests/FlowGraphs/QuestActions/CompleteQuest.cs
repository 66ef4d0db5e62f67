namespace Vyx2.Quests;

public sealed class CompleteQuest : QuestActionUnit
{
    private readonly ValueInput<string> questIdString;
    private readonly ValueInput<bool> onlineRequired;

    public CompleteQuest()
        : base("Error completing quest")
    {
        questIdString = AddValueInput("QuestIdString", "");
        onlineRequired = AddValueInput("OnlineRequired", false);
    }

    protected override async Task Change()
    {
        var quest = await Find(questIdString.Value is { Length: > 0 } id ? id : QuestId.Value.ToString());
        if (onlineRequired.Value && !quest.IsOnline)
            ServiceLocator.GetInstance<ILogIt>().LogError("CompleteQuest - Quest is not online", quest.Id);
        else
            await quest.Complete();
    }
}
