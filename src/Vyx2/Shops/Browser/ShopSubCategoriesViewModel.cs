/*
 * Adds nothing to ViewModel; it gives ShopSubCategoriesView a model type.
 */
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class ShopSubCategoriesViewModel : ViewModel;
