/*
 * Presents a parameterised command as a plain one, so that ButtonBinding can hold it like any
 * other.
 */
namespace Zephra.UI;

/// <summary>Lets a button run a command that needs a parameter.</summary>
public sealed class ButtonBindingAdapter<T>(ICommand<T> command) : ICommand
{
    private Func<T?>? parameterGetter;

    public event Action? CanExecuteChanged
    {
        add => command.CanExecuteChanged += value;
        remove => command.CanExecuteChanged -= value;
    }

    /// <summary>
    /// Evaluated anew at each check and each run; without a getter the command receives the default
    /// of T.
    /// </summary>
    private T? Parameter => parameterGetter is null ? default : parameterGetter();

    public ButtonBindingAdapter<T> WithParameterGetter(Func<T?> getter)
    {
        parameterGetter = getter;
        // The command was already checked with the default parameter when it was bound, so the
        // button must be updated.
        RaiseCanExecuteChanged();
        return this;
    }

    public bool CanExecute() => command.CanExecute(Parameter);

    public void Execute() => command.Execute(Parameter);

    public void RaiseCanExecuteChanged() => command.RaiseCanExecuteChanged();
}
