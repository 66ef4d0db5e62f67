/*
 * Answers the event for opening the settings with the game's own presenter.
 */
using Zephra.Account;

namespace Vyx2.Account;

public sealed class ShowGameOptionsEventHandlerOverride : ShowGameOptionsEventHandler
{
    public override void Execute(GameOptionsOpenEvent e) => GameOptionsPresenterOverride.Open();
}
