using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Leads a new player to his welcome offer.</summary>
public abstract class WelcomeOfferButtonView : ViewModelView<WelcomeOfferButtonViewModel>;
