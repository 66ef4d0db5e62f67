namespace Zephra.UI;

/// <summary>Something that a player can do with a view.</summary>
public interface ICommand
{
    event Action? CanExecuteChanged;

    bool CanExecute();

    void Execute();

    void RaiseCanExecuteChanged();
}

/// <summary>Something that a player can do with one of several things.</summary>
public interface ICommand<in T>
{
    event Action? CanExecuteChanged;

    bool CanExecute(T? parameter);

    void Execute(T? parameter);

    void RaiseCanExecuteChanged();
}
