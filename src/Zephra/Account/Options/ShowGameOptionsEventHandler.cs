/*
 * Opens the settings menu on request; a game can override Execute to open its own presenter.
 */
namespace Zephra.Account;

public class ShowGameOptionsEventHandler : IEventHandler<GameOptionsOpenEvent>
{
    public virtual void Execute(GameOptionsOpenEvent e) => GameOptionsPresenter.Open();
}
