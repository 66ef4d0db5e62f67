/*
 * Carries what the upsell popup shows. WithContext fills it from the purchase that was refused;
 * without such an event the defaults stay, so VIP is offered and no amount is given.
 */
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class VIPGatingPopupUpsellViewModel : ViewModel
{
    /// <summary>Where the player met the offer, for analytics.</summary>
    public string? Origin { get; private set; }

    /// <summary>
    /// Taken from the headlineKey argument, though the view uses it for the description.
    /// </summary>
    public string? DescriptionKey { get; private set; }

    /// <summary>Whether VIP helps him, or only currency.</summary>
    public bool IsVipOffered { get; private set; } = true;

    public bool NeedsSoftCurrency { get; private set; }

    public decimal? NeededAmount { get; private set; }

    public VIPGatingPopupUpsellViewModel WithContext(string origin, string headlineKey, BuyVipGatingEvent? buyEvent)
    {
        (Origin, DescriptionKey) = (origin, headlineKey);
        if (buyEvent is not null)
            (IsVipOffered, NeedsSoftCurrency, NeededAmount) = (buyEvent.ForBecomeVip(), buyEvent.IsSoftCurrency, buyEvent.Amount);
        return this;
    }
}
