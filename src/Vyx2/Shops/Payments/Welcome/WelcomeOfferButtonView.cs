using Engine.UI;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Leads a new player back to his welcome offer. It is one of the corner buttons.</summary>
public sealed class WelcomeOfferButtonView : ViewModelView<WelcomeOfferButtonViewModel>
{
    [Authored]
    private Button Button { get; set; } = null!;

    protected override void OnViewModelSet() => Bind(Button).To(ViewModel!.OfferButtonClicked);
}
