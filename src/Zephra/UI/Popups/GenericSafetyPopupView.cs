/*
 * Shows the buttons that have a label and adds the model's methods as click listeners.
 * SetupButtons records each pair of button and listener, and OnViewModelUnsetting uses that record
 * to detach them before the model goes.
 */
using Engine.Text;
using Engine.UI;

namespace Zephra.UI;

/// <summary>A popup that explains rules and warns. A button without a label does not show.</summary>
public sealed class GenericSafetyPopupView : GenericPopupView
{
    /// <summary>
    /// Keeps the very delegates that were added, so that they can be removed without asking the
    /// model again.
    /// </summary>
    private (Button? Button, Action Listener)[] listeners = [];

    protected override void SetupButtons(GenericPopupViewModel model)
    {
        SetupButton(AcceptButton, AcceptButtonText, model.Accept);
        SetupButton(DeclineButton, DeclineButtonText, model.Decline);
        SetupButton(LinkButton, LinkButtonText, model.Link);
        // Must come after the calls above, because they decide which buttons are active. With no
        // active child the container is hidden too.
        if (ButtonContainer.IsAlive())
            ButtonContainer.SetActive(ButtonContainer.Transform.Children.Any(child => child.SceneObject.ActiveSelf));

        // The buttons call the model's methods directly; its commands are ignored.
        listeners = [(AcceptButton, model.AcceptAction), (DeclineButton, model.DeclineAction), (LinkButton, model.LinkAction), (BackButton, model.BackAction)];
        foreach (var (button, listener) in listeners)
            button.OrNull()?.Clicked.Add(listener);
    }

    protected override void OnViewModelUnsetting()
    {
        base.OnViewModelUnsetting();
        foreach (var (button, listener) in listeners)
            button.OrNull()?.Clicked.Remove(listener);
        // Emptied so that a second call removes nothing and the old model is no longer referenced
        // from here.
        listeners = [];
    }

    private static void SetupButton(Button? button, TextGraphic? label, string? text)
    {
        button.OrNull()?.SceneObject.SetActive(!string.IsNullOrEmpty(text));
        ViewHelper.SetupText(label, text);
    }
}
