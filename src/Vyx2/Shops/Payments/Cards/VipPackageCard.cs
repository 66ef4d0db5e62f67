/*
 * Adds the cost after the base class has updated the rest.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class VipPackageCard : PurchasePackage<IVipPackage>
{
    protected override void UpdateVisuals(IVipPackage model, string gender)
    {
        base.UpdateVisuals(model, gender);
        SetPrice(model.Cost);
    }
}
