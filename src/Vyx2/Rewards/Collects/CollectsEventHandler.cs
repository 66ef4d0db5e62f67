/*
 * Turns a CollectsEvent into a screen or popup. For SHOW_COLLECTS it reloads both reward lists,
 * asks CollectsController for a screen and falls back to a popup. For SHOW_ITEM_BUNDLE it goes
 * straight to the popups. Execute does not wait for the work it starts.
 */
using Zephra.Account;
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class CollectsEventHandler : IEventHandler<CollectsEvent>
{
    public void Execute(CollectsEvent e)
    {
        switch (e.Type)
        {
            case CollectsEventType.SHOW_COLLECTS:
                HandleShowCollects(e).Detach("The player does not see what waits for him");
                break;
            case CollectsEventType.SHOW_ITEM_BUNDLE:
                Announce(CollectTypeConstants.PackageBundleItemCollectKey);
                Announce(CollectTypeConstants.RedeemItemCollectKey);
                break;
        }
    }

    private static void Announce(string? collectType) => ServiceLocator.GetInstance<IGenericRewardPopups>()
        .Announce(collectType, "VYX2_REWARDS_YOURREWARD").Detach("The player does not see what he has got");

    private static async Task HandleShowCollects(CollectsEvent e)
    {
        // Both loads share the token of the session that is current when the event arrives.
        var (collects, token) = (ServiceLocator.GetInstance<ICollectsController>(), DataModels.Get<UserSession>().CancellationToken);
        try
        {
            // The screens use the cached lists, so these are loaded again first.
            await collects.GetProgressionCollects(forceFetch: true, token);
            await collects.GetItemCollects(forceFetch: true, token);
        }
        catch (ServiceException)
        {
            // The rewards keep waiting and are shown another time.
            return;
        }

        // Reached only if both loads succeed. "autograph", for example, has no handler, so
        // ShowCollects gives false and the popup is used.
        if (!Controllers.Get<CollectsController>().ShowCollects(e.CollectsType))
            Announce(e.CollectsType);
    }
}
