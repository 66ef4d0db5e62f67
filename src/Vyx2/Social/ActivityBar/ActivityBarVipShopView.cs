using Zephra.UI;

namespace Vyx2.Social;

/// <summary>The buttons that lead from the bar to what is for sale.</summary>
public abstract class ActivityBarVipShopView : View;
