/*
 * Shows the rows of RewardCenterViewModel and sends the player's clicks and scrolling back to it.
 * OnCreated prepares the list before a model is there, and OnViewModelSet then binds the model's
 * properties and commands. Changes to the rows or to the loading state lead to ShowEntries, which
 * refreshes the whole window or starts its closing. OnScrolled asks for further pages; it shares
 * rendererCount with ShowEntries to tell whether new rows have arrived since the last request.
 */
using System.Numerics;
using Engine.UI;
using Vyx2.Account;
using Zephra.UI;

namespace Vyx2.Rewards;

public sealed class RewardCenterView : ViewModelView<RewardCenterViewModel>
{
    private const float RendererHeight = 144f;

    /// <summary>The next page is loaded when fewer rows than this are left below the visible ones.</summary>
    private const int RendererThreshold = 5;

    /// <summary>
    /// The number of rows last handed to the list, not the number still claimable.
    /// </summary>
    private int rendererCount;
    /// <summary>
    /// The value of rendererCount at the last page request. Both start at 0, so no page is
    /// requested before the first rows are shown.
    /// </summary>
    private int countAtLastPaging;

    [Authored]
    private ScrollView ScrollRect { get; set; } = null!;

    [Authored]
    private ItemRendererView RendererView { get; set; } = null!;

    [Authored]
    private SceneObject RendererTemplate { get; set; } = null!;

    [Authored]
    private Button ButtonClaimAll { get; set; } = null!;

    [Authored]
    private Button ButtonLoginCalendar { get; set; } = null!;

    [Authored]
    private Button ButtonClose { get; set; } = null!;

    [Authored]
    private RewardAmounts Totals { get; set; } = null!;

    [Authored]
    private SceneObject VipUpsellAds { get; set; } = null!;

    [Authored]
    private SceneObject Spinner { get; set; } = null!;

    [Authored]
    private SceneObject NothingWaits { get; set; } = null!;

    [Authored]
    private SceneObject CalendarWaits { get; set; } = null!;

    [Authored]
    private Button ButtonCalendarReward { get; set; } = null!;

    [Authored]
    private OverlaySettings Overlay { get; set; } = null!;

    protected override void OnCreated()
    {
        RendererView.MakeRenderer = new TemplateRendererFactory(RendererTemplate, RendererView.Container).CreateInstance;
        RendererView.BindRenderer = (renderer, index) => ((RewardCenterRenderer)renderer).SetModel(ViewModel!.RendererViewModels[index]);
        ScrollRect.Moved.Add(OnScrolled);
        // The overlay can be clicked before the model is set, hence the null check.
        Overlay.OverlayClicked += () => ViewModel?.Close();
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.RendererViewModels)).To(ShowEntries);
        Bind(nameof(model.IsLoading)).To(ShowEntries);

        // The player may have scrolled to the end while something was still loading. Then the list moves no more.
        Bind(nameof(model.IsLoading)).To(() => OnScrolled(ScrollRect.NormalizedPosition));
        Bind(nameof(model.ClaimedReward)).To(() => SpecialEffectMovement.Instance.PlayAnimation(
            ButtonClaimAll.Transform.Position, model.ClaimedReward.Fame, model.ClaimedReward.Coins, model.ClaimedReward.Diamonds));
        Bind(nameof(model.IsClaimingAll)).To(() => ButtonClaimAll.IsInteractable = !model.IsClaimingAll);
        Bind(ButtonLoginCalendar).To(model.OpenLoginCalendarCommand);
        Bind(ButtonCalendarReward).To(model.OpenLoginCalendarCommand);
        // The empty handler leaves the button's state to the binding of IsClaimingAll above.
        Bind(ButtonClaimAll).WithCanExecuteHandler(static (_, _) => { }).To(model.ClaimAllProgressionCollectsCommand);
        Bind(ButtonClose).To(model.Close);
    }

    private void ShowEntries()
    {
        var (model, entries) = (ViewModel!, ViewModel!.RendererViewModels);
        // With no rows, exactly one of these three is shown: the spinner while loading, and
        // afterwards one of the two notices, depending on HasCalendarReward. With rows, none is.
        Spinner.SetActive(entries.Count == 0 && model.IsLoading);
        NothingWaits.SetActive(entries.Count == 0 && !model.IsLoading && !model.HasCalendarReward);
        CalendarWaits.SetActive(entries.Count == 0 && !model.IsLoading && model.HasCalendarReward);
        VipUpsellAds.SetActive(Current.Profile?.IsMember != true);
        // Rows that are claimed or being claimed are left out, so the totals fall as soon as such
        // a change is announced. Of rows with 10, 20 and 30 coins, the last one claimed, 30
        // remain.
        Totals.Show(ClaimedReward.Sum(entries.FindAll(entry => entry.ClaimState == CollectState.Claimable)), sum => $"+{FormattingUtility.GetFormattedNumber(sum)}");
        ButtonClaimAll.SceneObject.SetActive(model.HasClaimAllItemsLeft());
        if (model.IsAllClaimed)
        {
            model.CloseUnlessMoreWaits().Detach("The reward centre stays open");
        }
        else if (entries.Count != rendererCount)
        {
            // The source is set only when the number of rows changes. A claim changes a row's
            // state but not the count, so it does not set the list up anew.
            rendererCount = entries.Count;
            RendererView.ModelsSource = entries;
        }
    }

    /// <summary>
    /// Loads the next page, but only once for each number of rows. The list's height cannot be used for this check, since it shrinks
    /// with every claim.
    /// </summary>
    private void OnScrolled(Vector2 position)
    {
        // The distance that can be scrolled; zero or less means that all rows fit. Multiplied by
        // position.Y it gives the height left below, and the limit is 144 * 5 = 720. With content
        // of 3000 and a viewport of 1000, a position of 0.4 leaves 800 and loads nothing, while
        // 0.3 leaves 600 and loads a page.
        var extent = ScrollRect.Content!.Height - ScrollRect.Viewport.Height;
        if (ViewModel is not { IsLoading: false } model || countAtLastPaging == rendererCount || extent <= 0f || position.Y * extent >= RendererHeight * RendererThreshold)
            return;

        // Noted before the request. If the page brings no rows, rendererCount stays equal to it
        // and further scrolling does not ask again.
        countAtLastPaging = rendererCount;
        model.GetMoreItemsCommand.Execute();
    }
}
