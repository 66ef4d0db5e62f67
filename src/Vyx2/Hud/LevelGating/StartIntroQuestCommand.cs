using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Asks the flow graphs for the quest that introduces a feature, unless the player is just choosing one.</summary>
public abstract class StartIntroQuestCommand(IntroQuestId quest) : Command
{
    public override void Execute() => Start().Detach($"{quest} was not offered");

    private async Task Start()
    {
        if (Managers.ViewManager.GetExistingViewByType<IntroQuestSelector>() is null && await QuestManager.TryGetQuest(quest) is { Completed: false })
            FlowEvents.Raise(IntroQuestEventNames.IntroQuestUIEvent, quest);
    }
}
