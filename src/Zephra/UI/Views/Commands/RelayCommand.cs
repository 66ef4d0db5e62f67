/*
 * Builds commands from delegates, so that simple actions need no class of their own; without a
 * condition they can always run.
 */
namespace Zephra.UI;

/// <summary>A command that calls the functions it is given.</summary>
public sealed class RelayCommand(Action execute, Func<bool>? canExecute = null) : Command
{
    /// <summary>
    /// Checked at construction, so a null delegate fails there and not at the first run.
    /// </summary>
    private readonly Action execute = execute ?? throw new ArgumentNullException(nameof(execute));

    public override bool CanExecute() => canExecute?.Invoke() ?? true;

    public override void Execute() => execute();
}

/// <inheritdoc cref="RelayCommand"/>
public sealed class RelayCommand<T>(Action<T?> execute, Predicate<T?>? canExecute = null) : Command<T>
{
    private readonly Action<T?> execute = execute ?? throw new ArgumentNullException(nameof(execute));

    /// <summary>
    /// The predicate also sees default parameters, such as 0 for int when a button has no getter.
    /// </summary>
    public override bool CanExecute(T? parameter) => canExecute?.Invoke(parameter) ?? true;

    public override void Execute(T? parameter) => execute(parameter);
}
