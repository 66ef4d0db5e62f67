/*
 * Shows the active subscription on the cards with its package id; with null, no card is changed.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class SubscriptionScreen : PurchaseScreen<ISubscriptionPackage>
{
    public void SetActiveSubscription(ISubscription? subscription)
    {
        foreach (var card in PackageViews.OfType<SubscriptionPackageCard>().Where(card => card.Id == subscription?.PackageId))
            card.SetActiveSubscription(subscription!);
    }
}
