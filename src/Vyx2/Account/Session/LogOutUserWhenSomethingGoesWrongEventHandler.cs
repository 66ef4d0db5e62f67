/*
 * Answers the event with a generic popup on the critical layer, whose view model does the logging
 * out once the player accepts.
 */
using Zephra.UI;

namespace Vyx2.Account;

public sealed class LogOutUserWhenSomethingGoesWrongEventHandler(IViewManager viewManager, IEventBus eventBus) : IEventHandler<LogOutUserWhenSomethingGoesWrongEvent>
{
    public void Execute(LogOutUserWhenSomethingGoesWrongEvent e) => Open().Detach("The player was not told that he has to log in again");

    private async Task Open()
    {
        var view = await viewManager.OpenGenericPopupAsync(nameof(UIConfig.FixedLayers.Critical), persistent: false, CancellationToken.None);
        // The assignment is skipped if no view was opened.
        view?.ViewModel = new LogOutUserWhenSomethingGoesWrongViewModel(Managers.LocalizationManager, eventBus);
    }
}
