using Engine.UI;

namespace Zephra.UI;

/// <summary>Runs a command when a button is clicked, and disables the button while the command cannot run.</summary>
public sealed class ButtonBinding : ICommandBinding
{
    private readonly Button button;
    private readonly Binder binder;
    private Action<Button, bool> canExecuteHandler = static (button, canExecute) => button.IsInteractable = canExecute;
    private ICommand? command;

    internal ButtonBinding(Button button, Binder binder)
    {
        (this.button, this.binder) = (button, binder);
        button.Clicked.Add(OnClicked);
    }

    /// <summary>Replaces the disabling of the button by another way to show whether the command can run.</summary>
    public ButtonBinding WithCanExecuteHandler(Action<Button, bool> handler)
    {
        canExecuteHandler = handler;
        return this;
    }

    public void To(ICommand newCommand)
    {
        if (command is not null)
            command.CanExecuteChanged -= OnCanExecuteChanged;
        command = newCommand;
        command.CanExecuteChanged += OnCanExecuteChanged;
        command.RaiseCanExecuteChanged();
    }

    public void To(Action execute, Func<bool>? canExecute = null) => To(new RelayCommand(execute, canExecute));

    /// <summary>Binds a command with a parameter. At each click the parameter comes from the getter set on the returned adapter.</summary>
    public ButtonBindingAdapter<T> To<T>(ICommand<T> newCommand)
    {
        var adapter = new ButtonBindingAdapter<T>(newCommand);
        To(adapter);
        return adapter;
    }

    public void Refresh() => command?.RaiseCanExecuteChanged();

    public void Dispose()
    {
        if (button.IsAlive())
            button.Clicked.Remove(OnClicked);
        if (command is not null)
            command.CanExecuteChanged -= OnCanExecuteChanged;
    }

    private void OnCanExecuteChanged()
    {
        if (button.IsAlive())
            canExecuteHandler(button, command!.CanExecute());
    }

    /// <summary>Runs the command, then refreshes all others, because it may have changed whether they can run.</summary>
    private void OnClicked()
    {
        if (command?.CanExecute() != true)
            return;

        command.Execute();
        binder.RefreshCommands();
    }
}
