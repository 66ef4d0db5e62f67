/*
 * Passes a StandingEvent on to the flow graphs, where StandingChangedEvent listens, without its
 * data.
 */
using Zephra.Account;

namespace Vyx2.Quests;

public sealed class StandingEventHandler : IEventHandler<StandingEvent>
{
    public void Execute(StandingEvent e) => FlowEvents.Raise(VYXEvents.StandingChanged);
}
