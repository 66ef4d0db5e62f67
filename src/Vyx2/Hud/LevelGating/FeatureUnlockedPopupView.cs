/*
 * Shows the popup for an unlocked feature, with a text, the level, a picture and two buttons.
 * OnCreated wires the buttons, and OnViewModelSet ties each property of the view model to its
 * control. Through these bindings a value that arrives late, such as the picture, still reaches
 * the open popup.
 */
using System.Globalization;
using Engine.Text;
using Engine.UI;
using Vyx2.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Announces a feature that the player's new level has unlocked.</summary>
public sealed class FeatureUnlockedPopupView : ViewModelView<FeatureUnlockedPopupViewModel>
{
    public TemplateLocalize TextLocalizer { get; set; } = null!;

    public TemplateLocalize CloseButtonLocalizer { get; set; } = null!;

    public TemplateLocalize GoToFeatureButtonLocalizer { get; set; } = null!;

    public TextGraphic LockLevelText { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    public Button GoToFeatureButton { get; set; } = null!;

    public Image Image { get; set; } = null!;

    public void GoToFeature()
    {
        // Read before closing, so that running the command does not depend on the view model still
        // being there afterwards.
        var command = ViewModel?.GoToFeatureButtonCommand;
        Close();
        command?.Execute();
    }

    protected override void OnCreated()
    {
        CloseButton.Setup(Close);
        GoToFeatureButton.Setup(GoToFeature);
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.TextLocale)).To(() => TextLocalizer.Key = model.TextLocale);
        Bind(nameof(model.CloseButtonLocale)).To(() => CloseButtonLocalizer.Key = model.CloseButtonLocale);
        Bind(nameof(model.GoToFeatureLocale)).To(() => GoToFeatureButtonLocalizer.Key = model.GoToFeatureLocale);
        Bind(nameof(model.LockLevel)).To(() => LockLevelText.Text = model.LockLevel.ToString(CultureInfo.InvariantCulture));
        // A missing command gives null, which is not true, so the button is hidden for a feature
        // that leads nowhere, such as gifting.
        Bind(nameof(model.GoToFeatureButtonCommand)).To(() => GoToFeatureButton.SceneObject.SetActive(model.GoToFeatureButtonCommand?.CanExecute() == true));
        // Without a sprite the image is switched off, which is its state until the picture has
        // loaded.
        Bind(nameof(model.Image)).To(() => (Image.Sprite, Image.Enabled) = (model.Image, model.Image is not null));
    }
}
