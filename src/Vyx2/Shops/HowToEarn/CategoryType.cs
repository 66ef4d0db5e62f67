/*
 * Names the tabs of HowToEarnPopup; the default value 0 is none of them.
 */
namespace Vyx2.Shops;

public enum CategoryType
{
    GlintCoins = 1,
    Fame = 2,
    Diamonds = 3,
}
