/*
 * Adds to a package a readable flag for VIP members only.
 */
namespace Zephra.Shops;

public interface ITopUpPackage : IPackage
{
    bool VipOnly { get; }
}
