/*
 * Picks the VIP packages, for PaymentsRepository's regular and anonymous offers alike.
 */
namespace Zephra.Shops;

public sealed class VipPackageHandler()
    : BasePackageHandler<VipPackage>(PackageExtentions.IsVipPackage, PackageFactory.CreateVipPackage, (old, newer) => old.CopyFrom(newer));
