using Vyx2.Analytics;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Runs before a save and asks the player to buy or remove the items that he does not own. Each run needs a new instance.</summary>
public sealed class BuyOrRemoveSequence
{
    private UnownedItemsSelector? itemSelector;
    private BuyOrRemoveResult? result;

    /// <param name="buyOrRemoveHandler">The screen's part in the sequence.</param>
    /// <param name="cancellationToken">Is cancelled when the screen closes. If nothing is missing, the save goes on all the same.</param>
    public async Task<BuyOrRemoveResult> Run(IBuyOrRemoveHandler buyOrRemoveHandler, CancellationToken cancellationToken)
    {
        using var handler = buyOrRemoveHandler;
        var missing = await handler.FindMissing(DataModels.Get<UserSession>().CancellationToken);
        if (missing.Count == 0)
            return new BuyOrRemoveResult(StillContainsUnownedItems: false);

        cancellationToken.ThrowIfCancellationRequested();
        handler.OnPromptOpened();
        if (!await Confirm(handler, cancellationToken))
            return new BuyOrRemoveResult(StillContainsUnownedItems: true);

        try
        {
            OpenSelector(handler, missing);
            await App.Loop.Until(() => result is not null, cancellationToken);
            return result!;
        }
        finally
        {
            itemSelector.OrNull()?.Cancel();
        }
    }

    /// <summary>Asks the player whether he wants to see the unowned items. A popup that closes without an answer counts as declined.</summary>
    private static async Task<bool> Confirm(IBuyOrRemoveHandler handler, CancellationToken token)
    {
        var isAccepted = false;
        var popup = (ViewModel)GenericPopupBuilder.Create()
            .WithHeader(handler.GetHeaderLocalizationKey())
            .WithBody(handler.GetBodyLocalizationKey())
            .WithAcceptButton("VYX2_UGC_VIEWNOW", _ => isAccepted = true)
            .WithDeclineButton("VYX2_BACK")
            .Build();
        try
        {
            var view = await Managers.ViewManager.OpenGenericPopupAsync(nameof(UIConfig.FixedLayers.Front), false, token);
            view.OrNull()?.ViewModel = (GenericPopupViewModel)popup;
            await App.Loop.Until(() => popup.IsClosed || !view.IsAlive(), token);
            return isAccepted;
        }
        finally
        {
            popup.Close();
        }
    }

    private void OpenSelector(IBuyOrRemoveHandler handler, IReadOnlyList<VYXItemRelation> missing)
    {
        itemSelector = UnownedItemsSelector.Open(
            typeof(UnownedItemsRendererFactory),
            handler.GetContainer(),
            [.. missing.Select(item => new ItemSelectorModel(item, canBeRemoved: true))],
            onItemRemovedCallback: (item, hasUnowned) =>
            {
                handler.OnItemRemoved(item);
                EndUnless(hasUnowned);
            },
            onItemBoughtCallback: (listed, owned, hasUnowned) =>
            {
                handler.OnItemsBought(listed, owned);
                EndUnless(hasUnowned);
            },
            onClosed: hasUnowned => result = new BuyOrRemoveResult(hasUnowned),
            "VYX2_SHOP_BUYORREMOVE",
            new UnownedItemsSelectorQuillfenTracker(nameof(QuillfenFeatureName.buy_or_remove), handler.GetQuillfenFeatureName()));
        itemSelector.AutoCloseWhenNoMoreUnownedItemsInList = true;
        itemSelector.RemoveItemFromListWhenRemoved = true;
    }

    private void EndUnless(bool hasUnowned)
    {
        if (!hasUnowned)
            result = new BuyOrRemoveResult(StillContainsUnownedItems: false);
    }
}
