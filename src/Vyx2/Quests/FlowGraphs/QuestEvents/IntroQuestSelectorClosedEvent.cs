/*
 * Starts a flow when the intro quest selector closes, with no filter of its own.
 */
namespace Vyx2.Quests;

public sealed class IntroQuestSelectorClosedEvent : FlowEventUnit
{
    public override string EventName => VYXEvents.IntroQuestSelectorClosed;
}
