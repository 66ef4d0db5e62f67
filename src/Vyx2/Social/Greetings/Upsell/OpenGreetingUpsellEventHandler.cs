/*
 * Opens the membership hint at the object that the event names, moves it into the window and then
 * gives it its view model.
 */
using System.Numerics;
using Zephra.UI;

namespace Vyx2.Social;

public sealed class OpenGreetingUpsellEventHandler(IViewManager viewManager) : IEventHandler<OpenGreetingUpsellEvent>
{
    public void Execute(OpenGreetingUpsellEvent e) => Open(e).Detach("The player was not told how often members can greet");

    private async Task Open(OpenGreetingUpsellEvent e)
    {
        // Without a view there is nothing to place or fill, so the request ends here.
        if (await viewManager.OpenTemplateAsync<GreetingUpsellView>("ui_greeting_timer_nonvip", e.Parent, CancellationToken.None) is not { } view)
            return;

        // The hint takes its place first, because KeepInWindow measures where it lies.
        view.RectTransform.AnchoredPosition = Vector2.Zero;
        KeepInWindow(view.RectTransform);
        view.ViewModel = ViewModelFactory.Create<GreetingUpsellViewModel>().WithContext(e.GreetingType);
    }

    private static void KeepInWindow(RectTransform hint)
    {
        // Only the right edge is checked. If the hint ends at 1050 and the window at 1000, it
        // moves left by 50; if it ends at 980, the overhang is -20 and it stays.
        var overhang = hint.GetWorldRect().XMax - Managers.UIManager.RootContainer!.RectTransform.GetWorldRect().XMax;
        hint.Position -= new Vector3(MathF.Max(0f, overhang), 0f, 0f);
    }
}
