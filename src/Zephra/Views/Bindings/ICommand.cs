namespace Zephra.Views;

/// <summary>Something that a player can do with a view.</summary>
public interface ICommand
{
    event Action? CanExecuteChanged;

    bool CanExecute();

    void Execute();

    void RaiseCanExecuteChanged();
}
