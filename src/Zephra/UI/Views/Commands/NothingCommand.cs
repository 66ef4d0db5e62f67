namespace Zephra.UI;

/// <summary>Does nothing, and can always do it.</summary>
public sealed class NothingCommand : ICommand
{
    public static readonly NothingCommand Default = new();

    private NothingCommand()
    {
    }

    /// <summary>Never changes: who listens is told once and not kept.</summary>
    public event Action? CanExecuteChanged
    {
        add => value?.Invoke();
        remove
        {
        }
    }

    public bool CanExecute() => true;

    public void Execute()
    {
    }

    public void RaiseCanExecuteChanged()
    {
    }
}
