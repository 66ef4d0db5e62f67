using Zephra.Account;
using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Shows the things that wait for the player for one kind of reason.</summary>
/// <param name="prefixCollectKey">How those reasons begin.</param>
/// <param name="titleLocalKey">The key of the headline.</param>
public sealed class GenericItemsCollectsHandler(string prefixCollectKey = "", string titleLocalKey = "")
{
    public async Task GetCollects(bool forceUpdate)
    {
        var collects = ServiceLocator.GetInstance<ICollectsController>();
        var waiting = await collects.GetItemCollects(forceUpdate, DataModels.Get<UserSession>().CancellationToken);
        var fitting = waiting.FindAll(item => item.CollectType?.StartsWith(prefixCollectKey, StringComparison.Ordinal) == true);
        if (fitting.Count > 0)
            ServiceLocator.Find<IGenericRewardPopups>()?.Open(fitting, titleLocalKey, fitting[0].CollectType, this, waitForInitialPopups: true);
    }
}
