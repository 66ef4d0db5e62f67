namespace Zephra.UI;

/// <summary>Closes a view model when another command, if there is one, has done its work.</summary>
public sealed class CloseViewModelCommand(ViewModel viewModel, ICommand? command = null) : Command
{
    public override bool CanExecute() => command?.CanExecute() ?? true;

    public override void Execute()
    {
        command?.Execute();
        viewModel.Close();
    }
}
