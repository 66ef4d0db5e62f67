using Zephra.Account;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Loads the waiting rewards of one type, shows them, and claims them if the player wants to. Each request uses a new handler.</summary>
public abstract class CollectsHandler(string key) : ICollectsHandler
{
    private const string NotShown = "The player does not see what waits for him";

    protected static ICollectsController Collects => ServiceLocator.GetInstance<ICollectsController>();

    /// <summary>Ends with the player's visit, so that the next player is not shown what waits for him.</summary>
    protected static CancellationToken Session => DataModels.Get<UserSession>().CancellationToken;

    protected static IGenericRewardPopups Popups => ServiceLocator.GetInstance<IGenericRewardPopups>();

    public virtual void ClaimProgressionCollects(string collectsType) => ClaimProgression(collectsType).Detach("A reward was not claimed");

    public virtual void ClaimItemCollects(string collectsType, IItemCollect itemCollect, IItemRelation? itemRelation) =>
        ClaimItem(collectsType, itemCollect, itemRelation).Detach("An item was not claimed");

    /// <summary>Starts loading the rewards and returns at once.</summary>
    /// <param name="forceUpdate">Whether to load the items again even if they are cached.</param>
    public abstract void GetCollects(bool forceUpdate);

    public virtual string? GetCollectsKey() => key;

    /// <summary>Gives the items of the first purchase or code only. Items that came together have the same sub-type.</summary>
    protected static List<IItemCollect> FirstDelivery(List<IItemCollect> collects) => collects.FindAll(item => item.SubType == collects[0].SubType);

    /// <summary>Called with the loaded items of this handler's type. There is at least one.</summary>
    protected virtual void ItemCollectsReceived(List<IItemCollect> collects)
    {
    }

    /// <summary>Called with the loaded fame and currency of this handler's type.</summary>
    protected virtual void ProgressionCollectsReceived(List<IProgressionCollect> collects)
    {
    }

    protected void RequestItemCollects(bool forceUpdate) =>
        Fetch(Collects.GetItemCollectsByType(GetCollectsKey(), forceUpdate, Session), ReceiveItems).Detach(NotShown);

    protected void RequestProgressionCollects() => Fetch(
        Collects.GetProgressionCollects(forceFetch: false, Session),
        all => ProgressionCollectsReceived(all.FindAll(collect => collect.CollectType == GetCollectsKey()))).Detach(NotShown);

    protected void ReceiveItems(List<IItemCollect> collects)
    {
        if (collects is [var first, ..] && first.CollectType == GetCollectsKey())
            ItemCollectsReceived(collects);
    }

    protected void OpenPopup(GenericRewardPopupType type, object content) => Popups.Announce(new PopupReward(this, type, content, Claimable: true)).Detach(NotShown);

    protected void OpenPopupsForCurrency(GenericRewardPopupType type, List<IProgressionCollect> collects)
    {
        foreach (var collect in collects.Where(static collect => collect.SoftCurrencyReward > 0 || collect.HardCurrencyReward > 0))
            OpenPopup(type, collect);
    }

    protected void OpenItemPopup(List<IItemCollect> items, string header) => Popups.Open(items, header, GetCollectsKey(), this);

    private static async Task Fetch<T>(Task<List<T>> fetching, Action<List<T>> receive)
    {
        try
        {
            receive(await fetching);
        }
        catch (ServiceException)
        {
            // The rewards keep waiting and are shown another time.
        }
    }

    private static Task ClaimProgression(string collectType) => TellOfFailure(
        Collects.Claim([collectType], CancellationToken.None),
        $"Rewards of the type {collectType} could not be claimed");

    private static Task ClaimItem(string collectsType, IItemCollect itemCollect, IItemRelation? itemRelation) => TellOfFailure(
        Services.Require<IManagedCollectsService>().ClaimItem(collectsType, itemCollect.Guid ?? "", itemRelation, CancellationToken.None),
        $"An item could not be claimed - type: '{collectsType}', guid: '{itemCollect.Guid}'");

    private static async Task TellOfFailure(Task claim, string context)
    {
        try
        {
            await claim;
        }
        catch (NotFoundException)
        {
            Tell("ZEP_ERROR_TITLE", "VYX2_REWARDCENTER_ALREADY_CLAIMED");
        }
        catch (ServiceException e)
        {
            Tell("VYXMOBILE_ERROR", "SORRY_SOMETHING_WENT_WRONG");
            Report.Exception(e, context);
        }
    }

    private static void Tell(string header, string body) =>
        GenericPopupHelper.ShowPopup(header, body, "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
}
