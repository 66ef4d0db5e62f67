/*
 * Starts a flow when the welcome screen is reached, with no filter of its own.
 */
namespace Vyx2.Quests;

public sealed class WelcomeScreenReached : FlowEventUnit
{
    public override string EventName => VYXEvents.WelcomeScreenReached;
}
