using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Opens the friends browser. If there are friend requests that the player can answer, it shows these first.</summary>
public class FriendsBrowserOpenEventHandler(IViewManager viewManager) : OpenViewEventHandler<FriendsBrowserOpenEvent>(viewManager)
{
    public const string PendingCategoryKey = "pending";

    private const string BrowserType = "friendsbrowser";

    public override void Execute(FriendsBrowserOpenEvent eventItem) => Open(eventItem.Payload).Detach("The player's friends are not shown");

    private async Task Open(FriendsBrowserOpenEventPayload wish)
    {
        ViewManager.CloseAll<FriendsBrowserView>(force: false);

        // The friends are not known yet if the service did not answer at sign-in.
        if (Managers.RelationshipManager.GetFriendsList() is null)
            Managers.RelationshipManager.CatchUp();

        var view = await ViewManager.OpenExclusiveTemplateAsync<FriendsBrowserView>("zep_friendsbrowser", nameof(UIConfig.FixedLayers.Back), CancellationToken.None);
        if (!view.IsAlive())
            return;

        var loader = view.SceneObject.Get<ResourceLoader>() ?? view.SceneObject.AddComponent<ResourceLoader>();
        var config = await loader.Load<BrowserConfigBase>(wish.BrowserConfigAddressName);
        if (config is null || !view.IsAlive())
        {
            // Without its configuration the browser would stay empty.
            view.Close();
            return;
        }

        var context = Managers.RelationshipManager.GetProfileCount(RelationshipState.WaitingForOwnApproval) > 0 && AccountGate.IsOpen(Wish.Friends)
            ? new FriendsBrowserContext(BrowserType, config, PendingCategoryKey, nameof(FriendBrowserDataProviderWaitingForOwn), null)
            : new FriendsBrowserContext(BrowserType, config, wish.SelectedCategory, wish.SelectedSubcategory, wish.ProviderData);
        view.ViewModel = null;
        view.ViewModel = ViewModelFactory.Create<FriendsBrowserViewModel>().WithContext(context);
    }
}
