using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>Completes a quest. If the server must pay a reward and does not answer, the request is repeated for about two minutes.</summary>
public sealed class CompleteQuest : QuestActionUnit
{
    private const double FirstPause = 4;
    private const double LongestPause = 120;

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
        {
            Report.Error("CompleteQuest - Quest is not online", quest.Id);
            return;
        }

        var session = DataModels.Get<UserSession>().CancellationToken;
        for (var pause = FirstPause; !await Complete() && quest.IsOnline && pause <= LongestPause; pause *= 2)
            await App.Loop.Seconds(pause, session);

        // Starting the quest may have failed earlier, if the connection was lost then.
        async Task<bool> Complete()
        {
            if (onlineRequired.Value && quest is { IsActive: false, Completed: false })
                await quest.AcceptQuest();
            return await quest.Complete();
        }
    }
}
