/*
 * Reacts to redeemed codes and completed purchases, each time after the base class has handled the
 * message. A redeemed code leads to a reward popup for currency and to the collection of items. A
 * purchase leads to a notice that opens YouAreNowVipPopup, and for some products it also ends the
 * analytics path. The popups are started without waiting, so neither handler is held up by the
 * player.
 */
using Vyx2.Rewards;
using Zephra.Analytics;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Shows the player what he has bought, or what a redeemed code contains.</summary>
public sealed class PaymentEventHandlerOverride : PaymentEventHandler
{
    private const string RedeemKey = "Redeem";
    private const string GiftCertificateKey = "GiftCertificate";
    private const string RedeemTitleLocalKey = "VYX2_GIFTS_YOURGIFT";
    private const string ItemReference = "curatedcontentitemtemplates_v2";

    protected override void HandleRedeem(PaymentCompletePayload? payload)
    {
        base.HandleRedeem(payload);
        // Either the content type or the transaction kind can mark a redeemed code. Payloads
        // without data or a bundle are ignored.
        if (payload?.Data is not { BundledItems: { } bundle } payment ||
            !(payment.ProductContentType is RedeemKey or GiftCertificateKey || payment.TransactionKind == RedeemKey))
            return;

        ShowRedeemed(bundle).Detach("The player does not see what his code has brought");
    }

    protected override void HandlePurchaseComplete(PaymentCompletePayload? payload)
    {
        base.HandlePurchaseComplete(payload);
        if (payload?.Data is not { } payment)
            return;

        // A purchase is shown at once, because the player is waiting for it. An automatic renewal is not urgent.
        var kind = payment.TransactionKind == TransactionCompleteType.TRANSACTION_COMPLETE_RENEWAL ? NoticeKind.Reward : NoticeKind.Purchase;
        ServiceLocator.GetInstance<INotices>().Show(kind, static _ => Task.FromResult(true), token => Congratulate(payment, token))
            .Detach("The player was not congratulated on what he has bought");
        // Other products, such as trials, leave the analytics path untouched.
        if (payment.ProductContentType is not (QuillfenPathConstants.STEP_TOP_UP or QuillfenPathConstants.STEP_VIP_PACKAGE))
            return;

        // The success step has to be recorded before the path is ended below.
        Managers.AnalyticsPathManager.TraversePath(
            QuillfenPathConstants.PATH_VIP, QuillfenPathConstants.STEP_PURCHASE_SUCCESSFUL, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);
        Managers.AnalyticsPathManager.EndPath(QuillfenPathConstants.PATH_VIP);
    }

    private static async Task ShowRedeemed(IAPBundledItem[] bundle)
    {
        // The first currency item decides: if its amount is missing or 0, no popup opens.
        // Otherwise the popup gets the whole bundle.
        if (bundle.FirstOrDefault(item => item.ItemReference is "SoftCurrency" or "HardCurrency") is { Amount: > 0f })
            await ServiceLocator.GetInstance<IGenericRewardPopups>().Announce(new PopupReward(null, GenericRewardPopupType.redeem_code, bundle, Claimable: true), NoticeKind.Purchase);
        // Runs only after the announcement above has completed, so the two do not start together.
        if (bundle.Any(item => item.ItemReference == ItemReference))
            new GenericItemsCollectsHandler("redeem_item", RedeemTitleLocalKey).GetCollects(forceUpdate: true);
    }

    /// <summary>
    /// The task lasts until the popup is closed, which tells the notices when this one is over.
    /// </summary>
    private static Task Congratulate(PresenceNotificationPaymentPayload payment, CancellationToken token)
    {
        var popup = Managers.UIManager.Open<YouAreNowVipPopup>("Back");
        // The instance can be discarded because its handlers on the popup's events keep it alive.
        _ = new HandleVipPurchased(popup, payment);
        return popup.UntilClosed(token);
    }
}
