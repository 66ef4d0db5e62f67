/*
 * Reacts to purchases and redeemed codes in detached tasks, so Execute returns before the
 * membership is up to date. A purchase also calls the HandlePurchaseComplete hook and then reloads
 * the packages. Derived classes can override the virtual methods to add their own reaction.
 */
namespace Zephra.Shops;

/// <summary>Updates the player's membership after he has bought or redeemed something.</summary>
public class PaymentEventHandler : IEventHandler<PaymentEvent>
{
    private const string DaysVip = "DaysVip";

    public void Execute(PaymentEvent e)
    {
        switch (e.EventType)
        {
            case PaymentEventType.REDEEM_COMPLETE:
                // A payload of another type becomes null here, which a redemption ignores but a
                // purchase still processes.
                HandleRedeem(e.Payload as PaymentCompletePayload);
                break;
            case PaymentEventType.PURCHASE_COMPLETE:
                HandlePurchaseCompleteAndRefreshMembership(e.Payload as PaymentCompletePayload);
                break;
        }
    }

    protected virtual void HandleRedeem(PaymentCompletePayload? payload)
    {
        // A null payload or missing item list gives null, not true, and so causes no refresh.
        if (payload?.Data.BundledItems?.Any(item => item.ItemReference == DaysVip) == true)
            RefreshMembership().Detach("The player does not see the VIP days that he has redeemed");
    }

    protected virtual void HandlePurchaseCompleteAndRefreshMembership(PaymentCompletePayload? payload) =>
        CompletePurchase(payload).Detach("The player was not shown what he has bought");

    /// <summary>
    /// Runs once the membership has been updated, so an override can show the new state; it must
    /// cope with a null payload.
    /// </summary>
    protected virtual void HandlePurchaseComplete(PaymentCompletePayload? payload)
    {
    }

    private static Task RefreshMembership() => Controllers.Get<MembershipController>().UpdateCurrentUserMembership(CancellationToken.None);

    private async Task CompletePurchase(PaymentCompletePayload? payload)
    {
        // If this update fails, neither the hook nor the reload runs, and the exception goes to
        // Detach.
        await RefreshMembership();
        HandlePurchaseComplete(payload);
        await ServiceLocator.GetInstance<IPaymentsController>().SetupPackages(CancellationToken.None);
    }
}
