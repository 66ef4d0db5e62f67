/*
 * Turns a renderer click into the parameter of the wrapped command, using a getter chosen by
 * RendererViewBinding that callers may replace.
 */
namespace Zephra.UI;

/// <summary>Runs a command with a parameter taken from the click on a renderer.</summary>
public sealed class RendererViewBindingAdapter<T>(ICommand<T> command, Func<ItemRendererEventArgs, T?> parameterGetter) : ICommand<ItemRendererEventArgs>
{
    private Func<ItemRendererEventArgs, T?> parameterGetter = parameterGetter;

    public event Action? CanExecuteChanged
    {
        // Handlers attach to the wrapped command itself, so they also hear changes raised there
        // directly.
        add => command.CanExecuteChanged += value;
        remove => command.CanExecuteChanged -= value;
    }

    public RendererViewBindingAdapter<T> WithParameterGetter(Func<ItemRendererEventArgs, T?> getter)
    {
        parameterGetter = getter;
        RaiseCanExecuteChanged();
        return this;
    }

    /// <summary>
    /// The getter runs here and again in Execute, so it should give the same result for the same
    /// click and have no side effects.
    /// </summary>
    public bool CanExecute(ItemRendererEventArgs? click) => command.CanExecute(parameterGetter(click!));

    public void Execute(ItemRendererEventArgs? click) => command.Execute(parameterGetter(click!));

    public void RaiseCanExecuteChanged() => command.RaiseCanExecuteChanged();
}
