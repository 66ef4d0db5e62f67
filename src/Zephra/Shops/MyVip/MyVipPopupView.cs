/*
 * Fills one popup layout from whichever membership view model it is given. OnViewModelSet hides
 * the shared containers, sets up texts, buttons and images, and then binds the buttons to the
 * model's actions. Its content can change while it is open: the web subscriber's model leads to
 * the unsubscribe model in the same view.
 */
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>The popup about a player's membership.</summary>
public sealed class MyVipPopupView : ViewModelView<VipPopupViewModelBase>
{
    /// <summary>
    /// Nothing in this class assigns the authored properties. They must all be filled before a
    /// model is set, because OnViewModelSet uses each of them without a null check.
    /// </summary>
    [Authored]
    private Button BackButton { get; set; } = null!;

    [Authored]
    private TextGraphic HeaderText { get; set; } = null!;

    /// <summary>
    /// Shared by SubscriptionTypeText and MainContentTitleText.
    /// </summary>
    [Authored]
    private SceneObject VipTypeTextsContainer { get; set; } = null!;

    [Authored]
    private TextGraphic MainContentTitleText { get; set; } = null!;

    [Authored]
    private TextGraphic SubscriptionTypeText { get; set; } = null!;

    /// <summary>
    /// Shared by Body1Text and Body2Text.
    /// </summary>
    [Authored]
    private SceneObject BodyTextsContainer { get; set; } = null!;

    [Authored]
    private TextGraphic Body1Text { get; set; } = null!;

    /// <summary>
    /// Shows the model's TextDate, not a second body text.
    /// </summary>
    [Authored]
    private TextGraphic Body2Text { get; set; } = null!;

    [Authored]
    private TextGraphic DisclaimerText { get; set; } = null!;

    [Authored]
    private Button LinkButton { get; set; } = null!;

    [Authored]
    private TextGraphic LinkButtonText { get; set; } = null!;

    /// <summary>
    /// Shared by the negative and the positive button; the link button is set up without it.
    /// </summary>
    [Authored]
    private SceneObject ButtonsContainer { get; set; } = null!;

    [Authored]
    private Button NegativeButton { get; set; } = null!;

    [Authored]
    private TextGraphic NegativeButtonText { get; set; } = null!;

    [Authored]
    private Button PositiveButton { get; set; } = null!;

    [Authored]
    private TextGraphic PositiveButtonText { get; set; } = null!;

    [Authored]
    private ZephraImage CornerDecoImage { get; set; } = null!;

    [Authored]
    private SceneObject Spinner { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        // This has to come first. The containers are handed to the helpers below, and hiding them
        // afterwards would also hide the new content.
        HideContainers();
        ViewHelper.SetupText(HeaderText, model.TextHeader);
        ViewHelper.SetupText(SubscriptionTypeText, model.TextSubscriptionType, VipTypeTextsContainer);
        ViewHelper.SetupText(MainContentTitleText, model.TextMainContentTitle, VipTypeTextsContainer);
        ViewHelper.SetupText(Body1Text, model.TextBody1, BodyTextsContainer);
        ViewHelper.SetupText(Body2Text, model.TextDate, BodyTextsContainer);
        ViewHelper.SetupText(DisclaimerText, model.TextDisclaimer);
        ViewHelper.SetupButton(LinkButton, model.TextLinkButton, LinkButtonText);
        ViewHelper.SetupButton(NegativeButton, model.TextButtonNegative, NegativeButtonText, ButtonsContainer);
        ViewHelper.SetupButton(PositiveButton, model.TextButtonPositive, PositiveButtonText, ButtonsContainer);
        ViewHelper.ApplyImageStyleFromId(CornerDecoImage, model.CornerDecoStyleName);
        // Whether the decoration shows depends on ShowCornerDeco alone; its style is applied
        // either way.
        CornerDecoImage.SceneObject.SetActive(model.ShowCornerDeco);
        BackButton.SceneObject.SetActive(model.ShowBackButton);
        // The loading state is read once here, when the model is set.
        Spinner.SetActive(model.IsLoading);

        // The actions must come from the same model as the labels, or a button would do something
        // other than it says after a swap.
        Bind(BackButton).To(model.BackAction);
        Bind(LinkButton).To(model.LinkAction);
        Bind(NegativeButton).To(model.NegativeAction);
        Bind(PositiveButton).To(model.PositiveAction);
    }

    private void HideContainers()
    {
        // Clears what an earlier model may have left visible. This class does not switch the
        // containers on again itself.
        VipTypeTextsContainer.SetActive(false);
        BodyTextsContainer.SetActive(false);
        ButtonsContainer.SetActive(false);
    }
}
