using Zephra.Account;
using Zephra.UI;

namespace Zephra.Creations;

public class UgcBrowserOpenEventHandler(IViewManager viewManager) : OpenViewEventHandler<UgcBrowserOpenEvent>(viewManager)
{
    private const string BrowserType = "studio";

    public override void Execute(UgcBrowserOpenEvent eventItem) => Open(eventItem.Payload).Detach("The creations are not shown");

    /// <summary>Called before the browser shows anything.</summary>
    protected virtual void OnOpened()
    {
    }

    private async Task Open(UgcBrowserOpenEventPayload wish)
    {
        // Whoever signs out meanwhile must not see it, and the next player has not asked for it.
        var session = DataModels.Get<UserSession>().CancellationToken;

        // The new browser replaces an open one, which may lie below the screen that the player comes from.
        ViewManager.CloseAll<UgcBrowserView>(force: false);
        var view = await ViewManager.OpenExclusiveTemplateAsync<UgcBrowserView>("zep_ugcbrowser", nameof(UIConfig.FixedLayers.Back), session);
        if (!view.IsAlive())
            return;

        var loader = view.SceneObject.Get<ResourceLoader>() ?? view.SceneObject.AddComponent<ResourceLoader>();
        var config = await loader.Load<UgcBrowserConfig>(wish.UgcBrowserConfigAddressName);
        if (!view.IsAlive())
            return;

        // Without its settings the browser would stay empty.
        if (config is null || session.IsCancellationRequested)
        {
            view.Close();
            return;
        }

        view.ViewModel = null;
        OnOpened();
        var context = new UgcBrowserContext(BrowserType, config, wish.SelectedCategory, wish.SelectedSubcategory, wish.ProviderData, wish.CreateUgcButtonVisibility);
        view.ViewModel = (UgcBrowserViewModel)ViewModelFactory.Create<UgcBrowserViewModel>().WithContext(context);
    }
}
