/*
 * Fills the buttons that the base class leaves to its subclasses and binds each to a command of
 * the model. The commands are read during setup, so one that was replaced beforehand takes effect,
 * while one replaced later does not.
 */
using Engine.Text;
using Engine.UI;

namespace Zephra.UI;

/// <summary>The popup for most questions and messages.</summary>
public sealed class GenericFlexPopupView : GenericPopupView
{
    /// <summary>The space around the link; visible only if there is a link.</summary>
    [Authored]
    private SceneObject? LinkSpacer { get; set; }

    protected override void SetupButtons(GenericPopupViewModel model)
    {
        SetupButton(AcceptButton, AcceptButtonText, model.Accept, ButtonContainer, model.AcceptCommand);
        SetupButton(DeclineButton, DeclineButtonText, model.Decline, ButtonContainer, model.DeclineCommand);
        // Assigned for each model, so no earlier value lingers. A harmless decline with a visible
        // back button, for example, gives false.
        DeclineButton.OrNull()?.AnswersEscape = model is { DeclineIsHarmless: true, OverlayCloseOnClick: false, ShowBackButton: false };
        SetupButton(LinkButton, LinkButtonText, model.Link, LinkSpacer, model.LinkCommand);
        if (BackButton.IsAlive())
            Bind(BackButton).To(model.BackCommand);
    }

    private void SetupButton(Button? button, TextGraphic? label, string? text, SceneObject? container, ICommand command)
    {
        ViewHelper.SetupButton(button, text, label, container);
        if (button.IsAlive())
            Bind(button).To(command);
    }
}
