/*
 * Answers the event by running a new OpenSeasonalProgressViewCommand with the injected view
 * manager.
 */
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

public sealed class OpenSeasonalProgressViewEventHandler(IViewManager viewManager) : IEventHandler<OpenSeasonalProgressViewEvent>
{
    public void Execute(OpenSeasonalProgressViewEvent e) => new OpenSeasonalProgressViewCommand(viewManager).Execute();
}
