using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Asks the flow graphs for the quest that introduces a feature.</summary>
public abstract class StartIntroQuestCommand(IntroQuestId quest, HudFeature feature) : Command
{
    public override bool CanExecute() => feature.IsOffered();

    public override void Execute() => FlowEvents.Raise(IntroQuestEventNames.IntroQuestUIEvent, quest);
}
