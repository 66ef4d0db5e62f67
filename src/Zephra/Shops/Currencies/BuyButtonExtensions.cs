using Zephra.UI;

namespace Zephra.Shops;

public static class BuyButtonExtensions
{
    /// <summary>Shows a price on a button with its currency's icon. Currencies without an icon get a plain button.</summary>
    public static void ShowPrice(this ButtonUI button, string? currency, string? amount)
    {
        button.SetStyle(Managers.StyleManager.GetStyle(Currencies.BuyButtonStyleOf(currency) ?? "button_yes", button));
        button.SetText(amount);
    }
}
