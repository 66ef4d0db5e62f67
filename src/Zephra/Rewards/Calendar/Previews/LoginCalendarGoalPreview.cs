/*
 * Shows one goal's item picture or currency amount together with what is still missing to claim
 * it. OnViewModelSet binds the texts and the picture to the model, and LoadSnapshot fetches the
 * picture, keeping its loader until another one replaces it or the view is removed.
 */
using System.Globalization;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Rewards;

/// <summary>A simple preview of a goal, for games without a preview of their own.</summary>
public sealed class LoginCalendarGoalPreview : ViewModelView<GoalViewModel>
{
    private IAssetLoader<Texture>? loader;

    [Authored]
    private RawImage PreviewImage { get; set; } = null!;

    [Authored]
    private TemplateLocalize TargetDaysText { get; set; } = null!;

    [Authored]
    private TextGraphic DescriptionText { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    private GoalViewModel Goal => ViewModel!;

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.Clicked.Add(Close);
    }

    protected override void OnViewModelSet()
    {
        Bind(nameof(Goal.ItemReward)).To(() => LoadSnapshot().Detach("The picture of a goal of the calendar did not load"));
        if (Goal.CurrencyReward is { } currency)
            DescriptionText.Text = currency.Amount.ToString(CultureInfo.InvariantCulture);
        Bind(nameof(Goal.DaysUntilClaim)).To(ShowWhatIsMissing);
        Bind(nameof(Goal.CalendarMonthName)).To(ShowWhatIsMissing);
    }

    protected override void OnRemoved() => loader?.Dispose();

    /// <summary>
    /// An unclaimable goal names the month, the other states give the number of days, so the
    /// template's text must suit the value it gets.
    /// </summary>
    private void ShowWhatIsMissing() =>
        TargetDaysText.FormatArgs = [Goal.Status == LoginCalendarGoalState.Unclaimable ? Goal.CalendarMonthName : Goal.DaysUntilClaim];

    private async Task LoadSnapshot()
    {
        if (Goal.ItemReward is null)
            return;

        // Releases the picture of the previous item when ItemReward changes.
        loader?.Dispose();
        loader = Managers.AssetManager.LoadAssetBlind<Texture>(SimpleItemRewardRenderer.SnapshotKeyOf(Goal), ZephraFileExtensions.PNG);
        // The view may have been closed while the picture loaded, so this is checked before its
        // elements are touched.
        if (await loader is not { } texture || !this.IsAlive())
            return;

        PreviewImage.Texture = texture;
        PreviewImage.SceneObject.SetActive(true);
    }
}
