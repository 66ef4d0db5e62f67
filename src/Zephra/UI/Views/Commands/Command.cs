/*
 * Base classes for commands without and with a parameter: subclasses supply Execute, may restrict
 * CanExecute, and raise the event when its answer may have changed.
 */
namespace Zephra.UI;

public abstract class Command : ICommand
{
    public event Action? CanExecuteChanged;

    public virtual bool CanExecute() => true;

    public abstract void Execute();

    public void RaiseCanExecuteChanged() => Receivers.Tell(CanExecuteChanged, receiver => receiver());
}

public abstract class Command<T> : ICommand<T>
{
    public event Action? CanExecuteChanged;

    public virtual bool CanExecute(T? parameter) => true;

    public abstract void Execute(T? parameter);

    public void RaiseCanExecuteChanged() => Receivers.Tell(CanExecuteChanged, receiver => receiver());
}
