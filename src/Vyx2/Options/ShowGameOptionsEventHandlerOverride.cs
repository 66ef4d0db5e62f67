/*
 * Answers the event for opening the options with GameOptionsPresenterOverride, whose button asks
 * for feedback.
 */
using Zephra.Options;

namespace Vyx2.Options;

public sealed class ShowGameOptionsEventHandlerOverride : ShowGameOptionsEventHandler
{
    public override void Execute(GameOptionsOpenEvent e) => GameOptionsPresenterOverride.Open();
}
