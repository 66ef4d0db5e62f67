/*
 * Holds the welcome package for the offer's button, null until WithContext sets it and returns the
 * same instance for chaining.
 */
using Zephra.Payments;
using Zephra.Views;

namespace Vyx2.Payments;

public class WelcomeOfferButtonViewModel : ViewModel
{
    public IWelcomePackage? WelcomePackage { get; private set; }

    public WelcomeOfferButtonViewModel WithContext(IWelcomePackage welcomePackage)
    {
        WelcomePackage = welcomePackage;
        return this;
    }
}
