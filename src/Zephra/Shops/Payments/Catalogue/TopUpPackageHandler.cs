/*
 * Picks the top-ups from the offers and refreshes known ones through CopyFrom.
 */
namespace Zephra.Shops;

public sealed class TopUpPackageHandler()
    : BasePackageHandler<TopUpPackage>(PackageExtentions.IsTopUp, PackageFactory.CreateTopUp, (old, newer) => old.CopyFrom(newer));
