/*
 * Copies a model into the parts of a popup once, when the model is set. OnViewModelSet fills the
 * texts, hands the buttons to the subclass through SetupButtons, then finishes the back button,
 * decoration and overlay. Parts are nullable, since a template need not have them all.
 */
using Engine.Text;
using Engine.UI;

namespace Zephra.UI;

/// <summary>The common parts of the generic popups: their texts, corner decoration and overlay.</summary>
public abstract class GenericPopupView : ViewModelView<GenericPopupViewModel>
{
    [Authored]
    protected TextGraphic? HeaderText { get; private set; }

    /// <summary>The background of the header; hidden if there is no header.</summary>
    [Authored]
    protected SceneObject? HeaderContainer { get; private set; }

    [Authored]
    protected TextGraphic? Body1Text { get; private set; }

    [Authored]
    protected TextGraphic? Body2Text { get; private set; }

    [Authored]
    protected Button? AcceptButton { get; private set; }

    [Authored]
    protected TextGraphic? AcceptButtonText { get; private set; }

    [Authored]
    protected Button? DeclineButton { get; private set; }

    [Authored]
    protected TextGraphic? DeclineButtonText { get; private set; }

    [Authored]
    protected SceneObject? ButtonContainer { get; private set; }

    [Authored]
    protected Button? LinkButton { get; private set; }

    [Authored]
    protected TextGraphic? LinkButtonText { get; private set; }

    [Authored]
    protected Button? BackButton { get; private set; }

    [Authored]
    protected ZephraImage? CornerDecoImage { get; private set; }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        // Only null hides the container; an empty header leaves it active.
        HeaderContainer.OrNull()?.SetActive(model.Header is not null);
        ViewHelper.SetupText(HeaderText, model.Header);
        ViewHelper.SetupText(Body1Text, model.Body1);
        ViewHelper.SetupText(Body2Text, model.Body2);
        SetupButtons(model);
        // Has to follow SetupButtons, which gives these labels their texts. OfType drops a label
        // that is null.
        TextGraphic.SizeAlike([.. new[] { AcceptButtonText, DeclineButtonText }.OfType<TextGraphic>()]);
        BackButton.OrNull()?.SceneObject.SetActive(model.ShowBackButton);
        ViewHelper.ApplyImageStyleFromId(CornerDecoImage, model.CornerDecoStyleName);
        CornerDecoImage.OrNull()?.SceneObject.SetActive(model.ShowCornerDeco);
        ViewHelper.SetupOverlay(SceneObject.Get<OverlaySettings>(), model.OverlayEnabled, model.OverlayCloseOnClick);
    }

    /// <summary>
    /// Must fill the accept, decline and link buttons and connect the clicks of all four, the back
    /// button included; the base class only shows or hides that one.
    /// </summary>
    protected abstract void SetupButtons(GenericPopupViewModel model);
}
