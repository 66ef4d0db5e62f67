using Zephra.Payments;
using Zephra.Views;

namespace Vyx2.Payments;

/// <summary>Leads a new player to his welcome offer.</summary>
public abstract class WelcomeOfferButtonView : ViewModelView<WelcomeOfferButtonViewModel>;

public class WelcomeOfferButtonViewModel : ViewModel
{
    public IWelcomePackage? WelcomePackage { get; private set; }

    public WelcomeOfferButtonViewModel WithContext(IWelcomePackage welcomePackage)
    {
        WelcomePackage = welcomePackage;
        return this;
    }
}
