/*
 * Connects the outcomes in the model with rows of the layout. Derived views call the base
 * OnViewModelSet and then register further outcomes through ShowOutcome. All of them share one
 * list, which decides whether the row with the thanks is visible.
 */
using System.Numerics;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows a row for each action that was carried out. If there was none, a single row thanks the player.</summary>
public abstract class ReportFeedbackView<TViewModel> : LoadableView<TViewModel>
    where TViewModel : ReportFeedbackViewModel
{
    public static readonly Vector2 MAIN_IMAGE_PIVOT = new(1f, 0.5f);

    private readonly List<Func<bool>> outcomes = [];

    protected TViewModel Model => ViewModel!;

    protected override void OnViewModelSet(UILoadable loadable)
    {
        SetMainImagePivot("character", MAIN_IMAGE_PIVOT);
        ShowOutcome("reported", nameof(Model.ReportSuccess), () => Model.ReportSuccess);
        ShowOutcome("blocked", nameof(Model.BlockSuccess), () => Model.BlockSuccess);
        ShowOutcome("unfriended", nameof(Model.UnfriendSuccess), () => Model.UnfriendSuccess);
        AddButtonListener("help-centre", Model.OpenHelpCenter);
        AddButtonListener("close", Close);
    }

    protected sealed override void OnLoadableClosed(UILoadable loadable)
    {
    }

    protected void ShowOutcome(string textId, string propertyName, Func<bool> isDone)
    {
        outcomes.Add(isDone);
        Bind(nameof(Model.ProfileName)).To(() => FormatLabel(textId, Model.ProfileName));
        Bind(propertyName).To(() =>
        {
            SetComponentVisible(textId + "-row", isDone());
            // The whole list is checked, not just this outcome. If only BlockSuccess is true, an
            // update of ReportSuccess hides its own row but leaves the thanks hidden too.
            SetComponentVisible("thanks-row", !outcomes.Exists(outcome => outcome()));
        });
    }
}
