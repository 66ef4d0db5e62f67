namespace Zephra.UI;

/// <summary>A command that does nothing and can always run.</summary>
public sealed class NothingCommand : ICommand
{
    public static readonly NothingCommand Default = new();

    private NothingCommand()
    {
    }

    /// <summary>A new handler is called once and not kept, because the state never changes.</summary>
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
