using Zephra.UI;

namespace Zephra.Shops;

public static class BuyButtonExtensions
{
    /// <summary>A currency without a sign of its own gets a plain button, and never keeps the sign of another.</summary>
    public static void ShowPrice(this ButtonUI button, string? currency, string? amount)
    {
        button.SetStyle(Managers.StyleManager.GetStyle(Currencies.BuyButtonStyleOf(currency) ?? "button_yes", button));
        button.SetText(amount);
    }
}
