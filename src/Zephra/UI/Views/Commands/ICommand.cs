namespace Zephra.UI;

/// <summary>An action that a view offers to the player.</summary>
public interface ICommand
{
    event Action? CanExecuteChanged;

    bool CanExecute();

    void Execute();

    void RaiseCanExecuteChanged();
}

/// <summary>An action that a view offers to the player, and that needs a parameter such as the chosen item.</summary>
public interface ICommand<in T>
{
    event Action? CanExecuteChanged;

    bool CanExecute(T? parameter);

    void Execute(T? parameter);

    void RaiseCanExecuteChanged();
}
