/*
 * Passes the diamond feature name and accept button to the base popup.
 */
using Vyx2.Analytics;

namespace Vyx2.Shops;

public sealed class BuyHardCoinsPopup() : NotEnoughCurrencyPopup(QuillfenFeatureName.not_enough_diamonds_popup, acceptButtonId: "6e2218e1-4797-475d-998d-0cca21c62096");
