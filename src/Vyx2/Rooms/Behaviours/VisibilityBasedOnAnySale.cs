using Vyx2.Shops;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Shows its object only during a sale, or only when there is no sale.</summary>
public sealed class VisibilityBasedOnAnySale : Component
{
    public bool HideOnSale { get; set; }

    protected override void OnStarted()
    {
        var sale = new PropertyBinding(ServiceLocator.GetInstance<IPaymentsController>().PaymentSale, nameof(PaymentSale.HasAnySale));
        sale.To(() => SceneObject.SetActive(VYX2VIPHandler.OfferIsOnSale() != HideOnSale));
        Ended += sale.Dispose;
    }
}
