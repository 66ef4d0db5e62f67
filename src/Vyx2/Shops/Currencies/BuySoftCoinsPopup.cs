/*
 * Passes the glintcoin feature name and accept button to the base popup.
 */
using Vyx2.Analytics;

namespace Vyx2.Shops;

public sealed class BuySoftCoinsPopup() : NotEnoughCurrencyPopup(QuillfenFeatureName.not_enough_glintcoins_popup, acceptButtonId: "d7727e32-93cf-48dc-a692-a8f7f7cad35c");
