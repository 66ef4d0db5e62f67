using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Asks the flow graphs for the quest that introduces a feature, unless the player is just choosing one.</summary>
public abstract class StartIntroQuestCommand(IntroQuestId quest) : Command
{
    public override void Execute() => Start().Detach($"{quest} was not offered");

    private async Task Start()
    {
        if (Managers.ViewManager.GetExistingViewByType<IntroQuestSelector>() is not null || await QuestManager.TryGetQuest(quest) is not { Completed: false })
            return;

        // Whoever has not been to the plaza today has no flows yet that could hear of it.
        if (UnaskedPopups.AreWanted)
            await QuestsHelper.LoadIntroQuestFlowMachine();
        FlowEvents.Raise(IntroQuestEventNames.IntroQuestUIEvent, quest);
    }
}
