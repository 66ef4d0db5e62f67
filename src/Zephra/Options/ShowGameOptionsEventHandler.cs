/*
 * Opens the options through GameOptionsPresenter for each GameOptionsOpenEvent; a subclass can
 * override Execute.
 */
namespace Zephra.Options;

public class ShowGameOptionsEventHandler : IEventHandler<GameOptionsOpenEvent>
{
    public virtual void Execute(GameOptionsOpenEvent e) => GameOptionsPresenter.Open();
}
