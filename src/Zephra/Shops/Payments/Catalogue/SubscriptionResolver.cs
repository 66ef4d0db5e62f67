/*
 * Finds the states by comparing each package's days with those of the player's active package. It
 * changes the packages it is given and returns nothing.
 */
namespace Zephra.Shops;

/// <summary>Compares each subscription on offer with the player's own, and marks it as active, upgradable or disabled.</summary>
public sealed class SubscriptionResolver(ISubscriptionController subscriptions)
{
    public async Task ResolveSubscriptionStates(IReadOnlyList<SubscriptionPackage> packages, CancellationToken ct)
    {
        // Without an active subscription, or when its package is not among those on offer, the
        // packages keep the state they were created with.
        if (await subscriptions.GetActiveSubscription(ct) is not { } subscription ||
            packages.FirstOrDefault(package => package.Id == subscription.PackageId) is not { } active)
            return;

        foreach (var package in packages)
        {
            // With 30 active days, a 7-day package becomes Disabled and a 90-day one Upgradable.
            // At equal length, the game that holds the subscription decides.
            if (package.Days != active.Days)
                package.State = package.Days < active.Days ? SubscriptionState.Disabled : SubscriptionState.Upgradable;
            else if (subscription.IsThisGame)
                package.State = SubscriptionState.Active;
            else
                (package.State, package.GameName) = (SubscriptionState.ActiveOtherGame, subscription.GameName);
        }
    }
}
