using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Asks the flow graphs to start the quest that introduces a feature. Does nothing while the player is choosing a quest.</summary>
/// <param name="quest">The quest to start.</param>
/// <param name="isWanted">Whether the player has already said that he wants to see the feature, so that the host need not ask him.</param>
public abstract class StartIntroQuestCommand(IntroQuestId quest, bool isWanted = false) : Command
{
    public override void Execute() => Start().Detach($"{quest} was not offered");

    private async Task Start()
    {
        if (Managers.ViewManager.GetExistingViewByType<IntroQuestSelector>() is not null || await QuestManager.TryGetQuest(quest) is not { Completed: false } chapter)
            return;

        // The flow graph must be loaded to receive the event. If the player has not been to the plaza today, it is not loaded yet.
        if (isWanted || UnaskedPopups.AreWanted)
            await QuestsHelper.LoadIntroQuestFlowMachine();
        if (isWanted)
            await chapter.AcceptQuest();
        else
            FlowEvents.Raise(IntroQuestEventNames.IntroQuestUIEvent, quest);
    }
}
