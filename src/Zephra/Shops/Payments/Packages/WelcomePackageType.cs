/*
 * Tells welcome packages apart; a new WelcomePackage starts as Welcome, the zero value.
 */
namespace Zephra.Shops;

public enum WelcomePackageType
{
    Welcome = 0,
    Special = 1,
}
