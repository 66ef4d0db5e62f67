/*
 * Turns a payment payload into the title, body, currency totals and item pictures of the popup.
 * The constructor subscribes to the popup's Loaded and Closed events, and everything else runs
 * from there, so the caller need not keep the instance. Once the popup has loaded, texts and
 * amounts are set at once and the items follow when their lookup returns. The parts of the bundle
 * are picked by their item reference through PartsOf, which treats a missing bundle as empty.
 */
using Newtonsoft.Json.Linq;
using Vyx2.Avatars;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;
using static Vyx2.Shops.VipConstants;

namespace Vyx2.Shops;

/// <summary>Fills the congratulation popup with the contents of a purchase.</summary>
public sealed class HandleVipPurchased
{
    /// <summary>
    /// Product ids in the payload are compared with this prefix in front, while PackageId and the
    /// keys of TopUpNames go without it.
    /// </summary>
    private const string ProductPrefix = "vyx2-";

    private static readonly string[] SubscriptionIds =
    [
        ProductPrefix + PackageId.SUBSCRIPTION_1M,
        ProductPrefix + PackageId.SUBSCRIPTION_3M,
        ProductPrefix + PackageId.SUBSCRIPTION_1Y,
    ];

    private readonly PresenceNotificationPaymentPayload payment;
    private readonly ProductContentType packageType;

    public HandleVipPurchased(YouAreNowVipPopup popup, PresenceNotificationPaymentPayload payment)
    {
        this.payment = payment;
        // Matches the enum name exactly, including case. If no name fits, Array.Find returns the
        // enum's zero value.
        packageType = Array.Find(Enum.GetValues<ProductContentType>(), type => type.ToString() == payment.ProductContentType);
        popup.Loaded += _ => SetupPurchasePopupData(popup).Detach("The player does not see the things that he has bought");
        popup.Closed += YouAreNowVipPopupClosed;
    }

    /// <summary>
    /// Takes the last matching part and cuts off any fraction. Without such a part the result is 0.
    /// </summary>
    private int Days => (int)(PartsOf(DAYS_VIP).LastOrDefault()?.Amount ?? 0f);

    /// <summary>The translated name of the package. The payment service sends names in only one language.</summary>
    private string? TopUpTitle => VipLocales.TopUpNames.FirstOrDefault(name => ProductPrefix + name.Key == payment.ProductId).Value is { } key
        ? Managers.LocalizationManager.Translate(key)
        : payment.ProductContentName;

    private IEnumerable<IAPBundledItem> PartsOf(params string?[] references) => (payment.BundledItems ?? []).Where(part => references.Contains(part.ItemReference));

    /// <summary>
    /// Each amount is cut to a whole number before adding, so 10.9 and 5.5 give 15. A missing
    /// amount counts as 0.
    /// </summary>
    private int Total(params string?[] references) => PartsOf(references).Sum(part => (int)(part.Amount ?? 0f));

    /// <summary>Returns the ids of the bought items, without those that are only for the other gender.</summary>
    private List<string> OfferLookupIds()
    {
        // A payload without a gender is treated as gender 0.
        var tag = AvatarGender.ToVipOfferTag(AvatarGender.FromPaymentsGender((PaymentsGender)(payment.ItemsGender ?? 0)));
        // Only variants that are JSON strings are parsed. An item drops out if it has the opposite
        // tag alone; items with both tags or neither stay.
        return [.. PartsOf(OFFER_ITEM_REF)
            .Where(part => part.Variant?.Type == JTokenType.String)
            .Select(part => VYX2VIPHandler.GetVariantData((string?)part.Variant))
            .Where(item => item.HasTag(tag) || !item.HasTag(AvatarGender.GetOpposite(tag)))
            .Select(item => item.ObjectId).OfType<string>()];
    }

    private async Task SetupPurchasePopupData(YouAreNowVipPopup popup)
    {
        // Done before the lookup, so the player can read the texts while the items load.
        SetTexts(popup);
        popup.SetCurrencyText(Total(HARD_CURRENCY, HARD_CURRENCY_BONUS), Total(SOFT_CURRENCY, SOFT_CURRENCY_BONUS));
        // The lookup is not cancelled when the popup closes, so the popup is checked again before
        // the items are shown.
        var items = await Services.Require<IManagedItemDescriptionService>().TryGetItemRelationsFromLookUpAsync(OfferLookupIds(), CancellationToken.None);
        popup.OrNull()?.ShowItems([.. items.OfType<VYXItemRelation>()]);
    }

    private void SetTexts(YouAreNowVipPopup popup)
    {
        // Any other type leaves the popup's title and body as they are.
        switch (packageType)
        {
            case ProductContentType.TopUp:
                popup.SetTitleText(TopUpTitle);
                popup.SetBodyText("VYX2_CONGRATULATIONS", overrideText: false);
                popup.EnableBadge();
                break;
            // Stands before the general VipPackage case, which would match these products too.
            case ProductContentType.VipPackage when SubscriptionIds.Contains(payment.ProductId):
                popup.SetTitleText(VipLocales.GetSubscriptionTitle(Days));
                popup.SetBodyText("VYX2_SUBSCRIPTION_CONGRATULATIONS", overrideText: false);
                break;
            case ProductContentType.VipPackage or ProductContentType.Trial:
                popup.SetTitleText(VipLocales.GetPackageTitle(Days));
                // This text takes an argument, so it is translated here and passed as finished
                // text, while the other cases pass a key.
                popup.SetBodyText(Managers.LocalizationManager.Translate("VYX2_VIP_CONGRATSPOPUP", ["VIP"]), overrideText: true);
                popup.EnableBadge();
                break;
        }
    }

    private void YouAreNowVipPopupClosed(UILoadable popup)
    {
        // Top-ups and trials close without this event.
        if (packageType == ProductContentType.VipPackage)
            EventBus.Instance.Publish(new YouAreNowVipPopupClosedEvent());
    }
}
