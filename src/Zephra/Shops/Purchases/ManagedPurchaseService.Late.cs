using Zephra.Account;
using Zephra.UI;

namespace Zephra.Shops;

// Handles purchases that arrive late: the player was told that they failed because no answer came, but the shop carried them out after all.
public sealed partial class ManagedPurchaseService
{
    private const string Untold = "A late purchase came without a word";

    private readonly List<Missing> missing = [];

    private static Wallet Wallet => DataModels.Get<Wallet>();

    /// <summary>
    /// Remembers a missing purchase. A late payment changes the player's balance, so the inventory is checked after every change of it.
    /// </summary>
    private void WatchFor(Missing purchase)
    {
        if (missing.Count == 0)
            Wallet.OnWalletValueChange += OnWalletChanged;
        missing.Add(purchase);
    }

    /// <summary>
    /// Finds a missing purchase of the same items that has arrived. The player gets these items when he buys again, so that he does not pay twice.
    /// If he has chosen other colours since, he is told why they come in the first ones.
    /// </summary>
    private IReadOnlyList<IItemRelation>? TakeArrived(string profileId, IItemRelation[] wanted, IReadOnlyList<IItemRelation> owned)
    {
        var ids = wanted.Select(item => item.Item.Id).Order().ToArray();
        if (missing.Find(purchase => purchase.ProfileId == profileId && purchase.Wanted.Select(item => item.Item.Id).Order().SequenceEqual(ids) &&
            HasArrived(purchase.Wanted, purchase.OwnedBefore, Amounts(owned))) is not { } arrived)
            return null;

        Strike(arrived);
        var late = Array.ConvertAll(wanted, item => owned.First(entry => entry.Item.Id == item.Item.Id));
        if (!late.Zip(wanted).All(pair => HaveSameColours(pair.First, pair.Second)))
            TellOfLatePurchase().Detach(Untold);
        return late;
    }

    private static bool HaveSameColours(IItemRelation one, IItemRelation other) =>
        one is not IContentWithColors colored || other is not IContentWithColors wanted || colored.Colors.SequenceEqual(wanted.Colors);

    private static async Task TellOfLatePurchase()
    {
        await App.Loop.Until(static () => RootUIContainer.ActiveInputField is null);
        EventBus.Instance.Publish(new OpenSimpleInfoPopupEvent("ZEP_PURCHASE_SUCCESS_TITLE", "ZEP_PURCHASE_CAME_LATE", "OK"));
    }

    /// <summary>Strikes off the missing purchases that have arrived and of which the player now gets something by buying it again.</summary>
    private void StrikeArrived(string profileId, IItemRelation[] had, Dictionary<string, long> owned)
    {
        var ids = had.Select(item => item.Item.Id).ToHashSet();
        var arrived = missing.Where(purchase =>
            purchase.ProfileId == profileId && purchase.Wanted.Any(item => ids.Contains(item.Item.Id)) && HasArrived(purchase.Wanted, purchase.OwnedBefore, owned));
        foreach (var purchase in arrived.ToList())
            Strike(purchase);
    }

    private void Strike(Missing purchase)
    {
        missing.Remove(purchase);
        CountIn(purchase.ProfileId, purchase.Wanted);
        StopListeningIfNothingIsMissing();
    }

    private void StopListeningIfNothingIsMissing()
    {
        if (missing.Count == 0)
            Wallet.OnWalletValueChange -= OnWalletChanged;
    }

    /// <summary>Counts items that have arrived as owned before, so that they are not mistaken for another missing purchase.</summary>
    private void CountIn(string profileId, IEnumerable<IItemRelation> bought)
    {
        foreach (var item in bought)
        {
            foreach (var purchase in missing.Where(purchase => purchase.ProfileId == profileId))
                purchase.OwnedBefore[item.Item.Id ?? ""] = purchase.OwnedBefore.GetValueOrDefault(item.Item.Id ?? "") + 1;
        }
    }

    private void OnWalletChanged(Wallet changed) => LookForMissing().Detach(Untold);

    private async Task LookForMissing()
    {
        using var held = await turn.Hold(CancellationToken.None);
        missing.RemoveAll(purchase => purchase.ProfileId != ServiceHelper.CurrentProfileId);
        foreach (var purchase in missing.ToList())
        {
            await Inventory.TryReloadCachedInventory(purchase.ProfileId, purchase.GameId, CancellationToken.None);
            if (!HasArrived(purchase.Wanted, purchase.OwnedBefore, Amounts(await Owned(purchase.ProfileId, purchase.GameId))))
                continue;

            Strike(purchase);
            TellOfLatePurchase().Detach(Untold);
        }

        StopListeningIfNothingIsMissing();
    }

    private sealed record Missing(string ProfileId, string? GameId, IItemRelation[] Wanted, Dictionary<string, long> OwnedBefore);
}
