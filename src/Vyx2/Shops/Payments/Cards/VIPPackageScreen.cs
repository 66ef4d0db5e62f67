/*
 * Closes the generic page over IVipPackage, with no behaviour added.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class VIPPackageScreen : PurchaseScreen<IVipPackage>;
