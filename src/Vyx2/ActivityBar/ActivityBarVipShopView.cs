using Zephra.Views;

namespace Vyx2.ActivityBar;

/// <summary>The buttons that lead from the bar to what is for sale.</summary>
public abstract class ActivityBarVipShopView : View;
