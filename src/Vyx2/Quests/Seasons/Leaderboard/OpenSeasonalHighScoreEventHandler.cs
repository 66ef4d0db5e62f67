/*
 * Answers each event by running a new OpenSeasonalHighScoreCommand with the injected view manager.
 */
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

public sealed class OpenSeasonalHighScoreEventHandler(IViewManager viewManager) : IEventHandler<OpenSeasonalHighScoreEvent>
{
    public void Execute(OpenSeasonalHighScoreEvent e) => new OpenSeasonalHighScoreCommand(viewManager).Execute();
}
