using Vyx2.UI;
using Zephra.Account;
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class CollectsEventHandler : IEventHandler<CollectsEvent>
{
    private readonly SimpleLock fetching = new();

    public void Execute(CollectsEvent e)
    {
        switch (e.Type)
        {
            case CollectsEventType.SHOW_COLLECTS:
                HandleShowCollects(e).Detach("The player does not see what waits for him");
                break;
            case CollectsEventType.SHOW_ITEM_BUNDLE:
                HandleShowItemBundle().Detach("The player does not see what he has bought");
                break;
        }
    }

    private static void PrepareItemToCollect(List<IItemCollect> items)
    {
        if (items.Count > 0)
        {
            ServiceLocator.GetInstance<IGenericRewardPopups>().Open(
                items, "VYX2_REWARDS_YOURREWARD", items[0].CollectType, new GenericItemsCollectsHandler(), waitForInitialPopups: true);
        }
    }

    private async Task HandleShowCollects(CollectsEvent e)
    {
        List<IProgressionCollect> progress;
        List<IItemCollect> items;
        try
        {
            var fetchedProgress = Fetch(static (collects, token) => collects.GetProgressionCollects(forceFetch: true, token));
            var fetchedItems = GetItemCollects(forceFetch: true);
            await Task.WhenAll(fetchedProgress, fetchedItems);
            (progress, items) = (await fetchedProgress, await fetchedItems);
        }
        catch (ServiceException)
        {
            // What waits will wait until the next time.
            return;
        }

        await Writing.End(DataModels.Get<UserSession>().CancellationToken);
        if (progress.Count > 0)
            Controllers.Get<CollectsController>().ShowCollects(e.CollectsType);
        PrepareItemToCollect(items.FindAll(item => item.CollectType == e.CollectsType));
    }

    private async Task HandleShowItemBundle()
    {
        var items = await GetItemCollects(forceFetch: false);
        PrepareItemToCollect(items.FindAll(static item => item.CollectType == CollectTypeConstants.PackageBundleItemCollectKey));
        PrepareItemToCollect(items.FindAll(static item => item.CollectType == CollectTypeConstants.RedeemItemCollectKey));
    }

    private Task<List<IItemCollect>> GetItemCollects(bool forceFetch) => Fetch((collects, token) => collects.GetItemCollects(forceFetch, token));

    /// <summary>One after the other: both read the same answer of the service, and the second finds it in the cache.</summary>
    private async Task<List<T>> Fetch<T>(Func<ICollectsController, CancellationToken, Task<List<T>>> get)
    {
        var token = DataModels.Get<UserSession>().CancellationToken;
        await fetching.WaitAsync(token);
        try
        {
            return await get(ServiceLocator.GetInstance<ICollectsController>(), token);
        }
        finally
        {
            fetching.Release();
        }
    }
}
