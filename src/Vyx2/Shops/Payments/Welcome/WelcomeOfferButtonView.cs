using Engine.UI;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The button in the corner of the screen that opens a new player's welcome offer again.</summary>
public sealed class WelcomeOfferButtonView : ViewModelView<WelcomeOfferButtonViewModel>
{
    [Authored]
    private Button Button { get; set; } = null!;

    protected override void OnViewModelSet() => Bind(Button).To(ViewModel!.OfferButtonClicked);
}
