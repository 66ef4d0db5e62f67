/*
 * Shows or hides its own scene object as told.
 */
namespace Vyx2.Shops;

public sealed class SalesBadge : Component
{
    public void SetSale(bool hasSale) => SceneObject.SetActive(hasSale);
}
