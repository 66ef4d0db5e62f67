using Vyx2.Shops;

namespace Vyx2.Rooms;

/// <summary>Shows its object only during a sale, or only when there is no sale.</summary>
public sealed class VisibilityBasedOnAnySale : Component
{
    public bool HideOnSale { get; set; }

    protected override void OnStarted() => SceneObject.SetActive(VYX2VIPHandler.OfferIsOnSale() != HideOnSale);
}
