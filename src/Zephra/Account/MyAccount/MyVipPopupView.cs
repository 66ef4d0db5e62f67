using Zephra.UI;

namespace Zephra.Account;

/// <summary>The popup about a player's membership.</summary>
public sealed class MyVipPopupView : View;
