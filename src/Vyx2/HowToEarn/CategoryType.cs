/*
 * Selects the subject for HowToEarnPopup.Open; numbering starts at 1.
 */
namespace Vyx2.HowToEarn;

public enum CategoryType
{
    GlintCoins = 1,
    Fame = 2,
    Diamonds = 3,
}
