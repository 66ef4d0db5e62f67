using System.Numerics;
using Engine.UI;
using Vyx2.Account;
using Zephra.UI;

namespace Vyx2.Rewards;

public sealed class RewardCenterView : ViewModelView<RewardCenterViewModel>
{
    private const float RendererHeight = 144f;

    /// <summary>How many rows before the end the next page is asked for.</summary>
    private const int RendererThreshold = 5;

    private int rendererCount;
    private float lastThresholdReached;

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
    private OverlaySettings Overlay { get; set; } = null!;

    protected override void OnCreated()
    {
        RendererView.MakeRenderer = new TemplateRendererFactory(RendererTemplate, RendererView.Container).CreateInstance;
        RendererView.BindRenderer = (renderer, index) => ((RewardCenterRenderer)renderer).SetModel(ViewModel!.RendererViewModels[index]);
        ScrollRect.Moved.Add(OnScrolled);
        Overlay.OverlayClicked += () => ViewModel?.Close();
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.RendererViewModels)).To(ShowEntries);
        Bind(nameof(model.IsLoading)).To(ShowEntries);
        Bind(nameof(model.ClaimedReward)).To(() => SpecialEffectMovement.Instance.PlayAnimation(
            ButtonClaimAll.Transform.Position, model.ClaimedReward.Fame, model.ClaimedReward.Coins, model.ClaimedReward.Diamonds));
        Bind(nameof(model.IsClaimingAll)).To(() => ButtonClaimAll.IsInteractable = !model.IsClaimingAll);
        Bind(ButtonLoginCalendar).To(model.OpenLoginCalendarCommand);
        Bind(ButtonClaimAll).WithCanExecuteHandler(static (_, _) => { }).To(model.ClaimAllProgressionCollectsCommand);
        Bind(ButtonClose).To(model.Close);
    }

    private void ShowEntries()
    {
        var (model, entries) = (ViewModel!, ViewModel!.RendererViewModels);
        Spinner.SetActive(entries.Count == 0 && model.IsLoading);
        NothingWaits.SetActive(entries.Count == 0 && !model.IsLoading);
        VipUpsellAds.SetActive(Current.Profile?.IsMember != true);
        Totals.Show(ClaimedReward.Sum(entries.FindAll(entry => entry.ClaimState == CollectState.Claimable)), sum => $"+{FormattingUtility.GetFormattedNumber(sum)}");
        ButtonClaimAll.SceneObject.SetActive(model.HasClaimAllItemsLeft());
        if (entries.Count > 0 && !model.IsLoading && entries.TrueForAll(entry => entry.ClaimState == CollectState.Claimed))
        {
            model.Close();
        }
        else if (entries.Count != rendererCount)
        {
            rendererCount = entries.Count;
            RendererView.ModelsSource = entries;
        }
    }

    private void OnScrolled(Vector2 position)
    {
        var extent = ScrollRect.Content!.Height - ScrollRect.Viewport.Height;
        var threshold = extent - RendererHeight * RendererThreshold;
        if (lastThresholdReached >= threshold || threshold >= (1f - position.Y) * extent)
            return;

        lastThresholdReached = threshold;
        ViewModel?.GetMoreItemsCommand.Execute();
    }
}
