/*
 * Chains closing a view model after a command; null just closes.
 */
namespace Zephra.UI;

public static class CommandExtensions
{
    public static ICommand AndClose(this ICommand? command, ViewModel viewModel) => new CloseViewModelCommand(viewModel, command);
}
