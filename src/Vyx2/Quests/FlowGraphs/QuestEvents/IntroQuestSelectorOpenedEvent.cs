/*
 * Starts a flow when the intro quest selector opens, with no filter of its own.
 */
namespace Vyx2.Quests;

public sealed class IntroQuestSelectorOpenedEvent : FlowEventUnit
{
    public override string EventName => VYXEvents.IntroQuestSelectorOpened;
}
