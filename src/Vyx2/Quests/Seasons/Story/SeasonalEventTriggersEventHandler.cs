/*
 * Turns the trigger of a finished conversation into a command that opens a view.
 */
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

public sealed class SeasonalEventTriggersEventHandler(IViewManager viewManager) : IEventHandler<SeasonalEventTriggersEvent>
{
    public void Execute(SeasonalEventTriggersEvent e)
    {
        // Each value other than OpenSeasonalProgressView opens the high score, including values
        // added later.
        Command command = e.TriggerName == SeasonalEventTriggerName.OpenSeasonalProgressView
            ? new OpenSeasonalProgressViewCommand(viewManager)
            : new OpenSeasonalHighScoreCommand(viewManager);
        command.Execute();
    }
}
