/*
 * Leaves a derived command executable by default and sends its change notice only when
 * RaiseCanExecuteChanged is called.
 */
namespace Zephra.Views;

public abstract class Command : ICommand
{
    public event Action? CanExecuteChanged;

    public virtual bool CanExecute() => true;

    public abstract void Execute();

    public void RaiseCanExecuteChanged() => Receivers.Tell(CanExecuteChanged, receiver => receiver());
}
