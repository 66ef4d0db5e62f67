/*
 * Closes the generic page over ITopUpPackage, with no behaviour added.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class TopUpScreen : PurchaseScreen<ITopUpPackage>;
