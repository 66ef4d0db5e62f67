/*
 * Adds the cost and a badge for packages marked VipOnly to the common card, each time the card is
 * updated.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class TopUpPackageCard : PurchasePackage<ITopUpPackage>
{
    [Authored]
    private SceneObject? VipOnlyBadge { get; set; }

    public void SetVipOnlyBadge(bool isVipOnly) => VipOnlyBadge?.SetActive(isVipOnly);

    protected override void UpdateVisuals(ITopUpPackage model, string gender)
    {
        base.UpdateVisuals(model, gender);
        SetVipOnlyBadge(model.VipOnly);
        SetPrice(model.Cost);
    }
}
