/*
 * Turns the triggers that a finished conversation publishes into commands that open the season's
 * progress or high score screen. A trigger with another name has no effect, so a new one needs its
 * own case here.
 */
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Opens the screen to which a conversation leads.</summary>
public sealed class SeasonalEventTriggersEventHandler(IViewManager viewManager) : IEventHandler<SeasonalEventTriggersEvent>
{
    public void Execute(SeasonalEventTriggersEvent e)
    {
        switch (e.TriggerName)
        {
            case SeasonalEventTriggerName.OpenSeasonalProgressView:
                new OpenSeasonalProgressViewCommand(viewManager).Execute();
                break;
            case SeasonalEventTriggerName.OpenSeasonalHighscoreView:
                new OpenSeasonalHighScoreCommand(viewManager).Execute();
                break;
        }
    }
}
