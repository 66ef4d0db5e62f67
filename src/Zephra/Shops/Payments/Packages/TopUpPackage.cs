/*
 * Models a currency offer that can be reserved for VIP players.
 */
namespace Zephra.Shops;

public sealed class TopUpPackage(string id, string offerId, string? storeId) : Package(id, offerId, storeId), ITopUpPackage
{
    public bool VipOnly { get; set => SetField(ref field, value); }

    public override async Task ValidatePurchasable(CancellationToken ct)
    {
        // Throws only if both hold: the package is VIP-only and the player is no VIP.
        if (!await IsPlayerVip(ct) && VipOnly)
            throw new InvalidOperationException("Attempting to buy vip only package without being vip.");
    }

    public TopUpPackage CopyFrom(TopUpPackage other)
    {
        // Without "base" this overload would call itself.
        base.CopyFrom(other);
        VipOnly = other.VipOnly;
        return this;
    }
}
