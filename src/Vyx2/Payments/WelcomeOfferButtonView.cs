using Zephra.Views;

namespace Vyx2.Payments;

/// <summary>Leads a new player to his welcome offer.</summary>
public abstract class WelcomeOfferButtonView : ViewModelView<WelcomeOfferButtonViewModel>;
