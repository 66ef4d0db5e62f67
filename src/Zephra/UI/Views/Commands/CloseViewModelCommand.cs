namespace Zephra.UI;

/// <summary>Runs another command, if there is one, and then closes the view model.</summary>
public sealed class CloseViewModelCommand(ViewModel viewModel, ICommand? command = null) : Command
{
    public override bool CanExecute() => command?.CanExecute() ?? true;

    public override void Execute()
    {
        command?.Execute();
        viewModel.Close();
    }
}
