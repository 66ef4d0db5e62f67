/*
 * Keeps a popup and the payment it belongs to together as read-only values, without acting on
 * either.
 */
using Zephra.Net;

namespace Vyx2.Shops;

/// <summary>Fills the thanks for a purchase.</summary>
public sealed class HandleVipPurchased(YouAreNowVipPopup popup, PresenceNotificationPaymentPayload payment)
{
    public YouAreNowVipPopup Popup { get; } = popup;

    public PresenceNotificationPaymentPayload Payment { get; } = payment;
}
