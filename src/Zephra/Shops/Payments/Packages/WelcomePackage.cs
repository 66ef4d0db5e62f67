/*
 * Models an introductory offer for players without VIP; its length is fixed at construction, while
 * the display settings can change later.
 */
namespace Zephra.Shops;

public sealed class WelcomePackage(string id, string offerId, string? storeId, int days) : Package(id, offerId, storeId), IWelcomePackage
{
    public int Days { get; } = days;

    public DateTime Expiration { get; set; }

    public bool CanShowPaymentTimer { get; set; }

    public WelcomePackageType Type { get; set; }

    public override async Task ValidatePurchasable(CancellationToken ct)
    {
        // Any current VIP is refused, whatever the Type.
        if (await IsPlayerVip(ct))
            throw new InvalidOperationException("Attempting to buy WelcomePackage while being vip.");
    }
}
