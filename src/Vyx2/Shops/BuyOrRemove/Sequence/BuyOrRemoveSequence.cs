/*
 * Guards a save with a chain of steps that each can end the run: the search for missing items, the
 * question, and the selector list. The selector answers through callbacks, which inform the
 * handler and set the result field, while Run waits for that field to be filled. A result with
 * StillContainsUnownedItems set to false lets the save go on.
 */
using Vyx2.Analytics;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Runs before a save and asks the player to buy or remove the items that he does not own. Each run needs a new instance.</summary>
public sealed class BuyOrRemoveSequence
{
    private UnownedItemsSelector? itemSelector;
    /// <summary>
    /// Null while the player is undecided. Nothing clears it, so a second Run on this instance
    /// would stop waiting at once.
    /// </summary>
    private BuyOrRemoveResult? result;

    /// <param name="buyOrRemoveHandler">The screen's part in the sequence.</param>
    /// <param name="cancellationToken">Is cancelled when the screen closes. If nothing is missing, the save goes on all the same.</param>
    public async Task<BuyOrRemoveResult> Run(IBuyOrRemoveHandler buyOrRemoveHandler, CancellationToken cancellationToken)
    {
        using var handler = buyOrRemoveHandler;
        // Uses the session's token, so closing the screen does not abort the search.
        var missing = await handler.FindMissing(DataModels.Get<UserSession>().CancellationToken);
        if (missing.Count == 0)
            return new BuyOrRemoveResult(StillContainsUnownedItems: false);

        cancellationToken.ThrowIfCancellationRequested();
        handler.OnPromptOpened();
        var question = GenericPopupBuilder.Create().WithHeader(handler.GetHeaderLocalizationKey()).WithBody(handler.GetBodyLocalizationKey());
        // Any answer other than true counts as going back, and the items stay unowned.
        if (await question.Ask("VYX2_UGC_VIEWNOW", "VYX2_BACK", cancellationToken) != true)
            return new BuyOrRemoveResult(StillContainsUnownedItems: true);

        try
        {
            OpenSelector(handler, missing);
            await App.Loop.Until(() => result is not null, cancellationToken);
            return result!;
        }
        finally
        {
            // Also runs after cancellation, so the list does not outlive the run. The return value
            // has been read by then, and a late callback cannot change it.
            itemSelector.OrNull()?.Cancel();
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

    /// <summary>
    /// With three missing items, buying two leaves the result null and the wait goes on; removing
    /// the third ends it.
    /// </summary>
    private void EndUnless(bool hasUnowned)
    {
        if (!hasUnowned)
            result = new BuyOrRemoveResult(StillContainsUnownedItems: false);
    }
}
