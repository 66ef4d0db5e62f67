/*
 * Runs the given delegate without asking CanExecute first, and answers true there if no canExecute
 * was given.
 */
namespace Zephra.Views;

/// <summary>Leaves the work to others.</summary>
public sealed class RelayCommand(Action execute, Func<bool>? canExecute = null) : Command
{
    private readonly Action execute = execute ?? throw new ArgumentNullException(nameof(execute));

    public override bool CanExecute() => canExecute?.Invoke() ?? true;

    public override void Execute() => execute();
}
