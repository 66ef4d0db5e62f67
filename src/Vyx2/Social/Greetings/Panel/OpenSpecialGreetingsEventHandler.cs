/*
 * Replaces an open greetings view with one for the given player: it first closes the old view,
 * then creates the model, and hands it to the new view once that has opened.
 */
using Zephra.UI;

namespace Vyx2.Social;

public sealed class OpenSpecialGreetingsEventHandler(IViewManager viewManager) : IEventHandler<OpenSpecialGreetingsEvent>
{
    public void Execute(OpenSpecialGreetingsEvent e) => Open(e).Detach("The greetings could not be opened");

    private async Task Open(OpenSpecialGreetingsEvent e)
    {
        viewManager.CloseAll<SpecialGreetingsView>(force: false);
        var model = ViewModelFactory.Create<SpecialGreetingsViewModel>().WithContext(e.AutographReceivingProfile, e.GreetingType);
        // If no view comes back, nothing takes over the model, so it is disposed of here.
        if (await viewManager.OpenTemplateAsync<SpecialGreetingsView>("ui_special_greeting_panel", nameof(UIConfig.FixedLayers.Back), CancellationToken.None) is { } view)
            view.ViewModel = model;
        else
            model.Dispose();
    }
}
