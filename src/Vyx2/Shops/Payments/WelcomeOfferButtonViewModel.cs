/*
 * Carries a welcome package to the button's view; WelcomePackage is null until WithContext stores
 * one and returns the same instance for chaining.
 */
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public class WelcomeOfferButtonViewModel : ViewModel
{
    public IWelcomePackage? WelcomePackage { get; private set; }

    public WelcomeOfferButtonViewModel WithContext(IWelcomePackage welcomePackage)
    {
        WelcomePackage = welcomePackage;
        return this;
    }
}
