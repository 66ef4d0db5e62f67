/*
 * Adds to a package whether only VIP members may buy it.
 */
namespace Zephra.Shops;

public interface IContentBundlePackage : IPackage
{
    bool VipOnly { get; set; }
}
