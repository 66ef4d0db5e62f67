/*
 * Binds the view model of a greeting to a row. An unlocked row shows the rewards and either a send
 * button or a countdown; a locked one shows the reason and the level. SetModel clears the former
 * model, fills in the fixed parts and binds the changing ones, so a row can be used again for
 * another greeting. During a wait, OnFrame counts down to a stored end time and finally sets the
 * model's RemainingTime to zero, which brings the send button back through the binding.
 */
using Engine.Drawing;
using Engine.Text;
using Engine.Tweens;
using Engine.UI;
using Vyx2.Quests;
using Vyx2.Rewards;
using Zephra.Assets;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>The row of a greeting. It shows the price and the rewards, or the reason why the greeting cannot be sent now.</summary>
public sealed class SpecialGreetingRenderer : ZephraItemRenderer<SpecialGreetingRendererViewModel>, ISelectable
{
    /// <summary>Added before the fraction is cut off, so that the displayed seconds are rounded up.</summary>
    private const double AlmostASecond = 0.99;

    private SpecialGreetingRendererViewModel? viewModel;
    private IAssetLoader<Sprite>? iconLoader;
    /// <summary>
    /// The end of the wait in UTC. The time left is measured against it in each frame, so uneven
    /// frames add up to no error.
    /// </summary>
    private DateTime countDownEnd;
    /// <summary>
    /// The number of seconds now in the text; -1 makes the next number count as new.
    /// </summary>
    private int shownSeconds;

    [Authored]
    private Image GreetingIcon { get; set; } = null!;

    [Authored]
    private TextGraphic GreetingName { get; set; } = null!;

    [Authored]
    private Button SendButton { get; set; } = null!;

    [Authored]
    private Button SendFreeButton { get; set; } = null!;

    [Authored]
    private TextGraphic Cost { get; set; } = null!;

    [Authored]
    private GreetingRewardRow Mine { get; set; } = null!;

    [Authored]
    private GreetingRewardRow Theirs { get; set; } = null!;

    [Authored]
    private GreetingRewardRow Both { get; set; } = null!;

    [Authored]
    private TextGraphic MySeasonCurrency { get; set; } = null!;

    [Authored]
    private SceneObject MySeasonCurrencyContainer { get; set; } = null!;

    [Authored]
    private Image MySeasonCurrencyIcon { get; set; } = null!;

    [Authored]
    private SceneObject CountDownContainer { get; set; } = null!;

    [Authored]
    private Button CountdownButton { get; set; } = null!;

    [Authored]
    private TextGraphic CountDownText { get; set; } = null!;

    [Authored]
    private AvatarSnapshot CountDownTheirSnapshot { get; set; } = null!;

    [Authored]
    private SceneObject LockedContainer { get; set; } = null!;

    [Authored]
    private TextGraphic LockLevelText { get; set; } = null!;

    [Authored]
    private AvatarSnapshot TheirSnapshotLocked { get; set; } = null!;

    [Authored]
    private TemplateLocalize LockReason { get; set; } = null!;

    public override void SetModel(SpecialGreetingRendererViewModel model)
    {
        // Has to come first, because it needs the old model to unsubscribe from it and the old
        // icon loader to dispose of it, and both fields are overwritten below.
        Reset();
        base.SetModel(model);
        viewModel = model;
        GreetingName.Text = GreetingConstants.NameOf(model.GreetingType);
        Cost.Text = model.Cost.ToString();
        LoadIcon(model.GreetingType);
        ShowLock(model);

        Bind(nameof(model.SeasonalCurrencyType)).To(() => ShowRewards(model));
        Bind(nameof(model.RemainingTime)).To(() => ShowWait(model));
        Bind(nameof(model.IsClaiming)).To(() => SendButton.IsInteractable = SendFreeButton.IsInteractable = !model.IsClaiming);
        // The empty handlers here and below leave it to the IsClaiming binding to enable and
        // disable the buttons.
        Bind(SendButton).WithCanExecuteHandler(static (_, _) => { }).To(model.SendGreetingCommand);
        Bind(SendFreeButton).WithCanExecuteHandler(static (_, _) => { }).To(model.SendGreetingCommand);
        Bind(CountdownButton).To(model.ShowUpsellCommand).WithParameterGetter(() => SceneObject.GetInParents<SpecialGreetingsView>()?.PlaceBeside(CountdownButton.Transform));
        model.GreetingSent += PlayRewards;
    }

    public override void Reset()
    {
        // Reset also runs before the first model is set, so there may be nothing to unsubscribe
        // from.
        viewModel?.GreetingSent -= PlayRewards;
        viewModel = null;
        iconLoader?.Dispose();
        base.Reset();
    }

    public void Select() => Transform.ShakeScale(seconds: 1f, strength: 0.1f, vibrato: 1, randomness: 90f, fadesOut: true).SetDelay(1f);

    public void Deselect()
    {
    }

    protected override void OnFrame()
    {
        // Without the check of the time, CountDown would set RemainingTime to zero again in each
        // frame after the wait.
        if (viewModel is not null && viewModel.RemainingTime > TimeSpan.Zero)
            CountDown(viewModel);
    }

    protected override void OnRemoved() => Reset();

    private void LoadIcon(string type)
    {
        iconLoader = Managers.AssetManager.LoadAssetAsync<Sprite>(GreetingConstants.IconOf(type));
        iconLoader.Completed += loaded =>
        {
            // The row may be destroyed before its icon arrives, and a failed load has no result;
            // the picture is left alone in both cases.
            if (this.IsAlive() && loaded.Result is { } icon)
                GreetingIcon.Sprite = icon;
        };
    }

    private void ShowRewards(SpecialGreetingRendererViewModel model)
    {
        // Equal rewards are merged into one row, but a seasonal reward for the sender keeps the
        // two sides apart. With 10 fame and 5 coins for each player and no seasonal reward, Both
        // is shown; with a seasonal reward of 3 the same numbers give Mine and Theirs.
        var isAlike = model.MyFame == model.TheirFame && model.MySoftReward == model.TheirSoftReward && model.SenderSeasonalReward < 1;
        Both.SceneObject.SetActive(isAlike && !model.IsLocked);
        Mine.SceneObject.SetActive(!isAlike && !model.IsLocked);
        Theirs.SceneObject.SetActive(!isAlike && !model.IsLocked);
        Both.Show(model.MyProfile, model.MyFame, model.MySoftReward);
        if (Mine.SceneObject.ActiveSelf)
        {
            Mine.Show(model.MyProfile, model.MyFame, model.MySoftReward);
            Theirs.Show(model.TheirProfile, model.TheirFame, model.TheirSoftReward);
        }

        MySeasonCurrencyContainer.SetActive(model.SenderSeasonalReward > 0);
        MySeasonCurrency.Text = model.SenderSeasonalReward.ToString();
        if (model.ReceiverSeasonalReward > 0)
            Report.Error("A greeting has a reward for its receiver, which cannot be shown");
        // The type may still be empty on the first call; the binding in SetModel calls this method
        // again when it changes.
        if (!string.IsNullOrEmpty(model.SeasonalCurrencyType))
            ShowSeason(model.SeasonalCurrencyType).Detach("A seasonal reward has no icon");
    }

    private async Task ShowSeason(string currency)
    {
        // Lifetime is passed so that the lookup does not outlive the row. Without a definition the
        // icon stays as it is.
        if (await SeasonalCurrencyHelper.GetDefinitionByName(currency, Lifetime) is { } definition)
            MySeasonCurrencyIcon.Sprite = definition.ResourceBarIcon;
        else
            Log.Info("Special currency definition is null " + currency);
    }

    private void ShowLock(SpecialGreetingRendererViewModel model)
    {
        LockedContainer.SetActive(model.IsLocked);
        if (!model.IsLocked)
            return;

        TheirSnapshotLocked.Show(model.TheirProfile);
        // The sentence needs the plural name, so a type without one is reported and its level is
        // left blank.
        if (GreetingConstants.TypeLocalesPlural.TryGetValue(model.GreetingType, out var plural))
        {
            LockLevelText.Text = model.TheirMinLevel.ToString();
            LockReason.FormatArgs = [model.TheirProfile.Name, Managers.LocalizationManager.Translate(plural), LockLevelText.Text];
        }
        else
        {
            Report.Error($"There is no greeting of the type '{model.GreetingType}'");
            LockLevelText.Text = "";
        }
    }

    private void ShowWait(SpecialGreetingRendererViewModel model)
    {
        // At most one of the three parts below is shown. Without a wait, a cost of 0 gives the
        // free button and a cost of 5 the one with the price; with 30 seconds left both give the
        // countdown. A locked row shows none of them.
        var isWaiting = model.RemainingTime > TimeSpan.Zero;
        CountDownContainer.SetActive(isWaiting && !model.IsLocked);
        SendFreeButton.SceneObject.SetActive(!isWaiting && !model.IsLocked && model.Cost == 0);
        SendButton.SceneObject.SetActive(!isWaiting && !model.IsLocked && model.Cost != 0);
        if (!CountDownContainer.ActiveSelf)
            return;

        // Only the wait for a greeting with a price depends on the receiver.
        CountDownTheirSnapshot.SceneObject.SetActive(model.Cost >= 1);
        if (model.Cost >= 1)
            CountDownTheirSnapshot.Show(model.TheirProfile);
        (countDownEnd, shownSeconds) = (App.Clock.UtcNow + model.RemainingTime, -1);
        // Writes the first number at once, so that the text of an earlier wait is not visible
        // until the next frame.
        CountDown(model);
    }

    private void CountDown(SpecialGreetingRendererViewModel model)
    {
        var left = (countDownEnd - App.Clock.UtcNow).TotalSeconds;
        if (left <= 0)
        {
            // This change makes the binding call ShowWait again, which hides the countdown and
            // shows the button that fits the cost.
            model.RemainingTime = TimeSpan.Zero;
            return;
        }

        // With 4.2 seconds left the sum is 5.19, which is cut to 5; exactly 4 seconds give 4.99
        // and stay 4. Only in the last hundredth of a second can the text show zero.
        var seconds = (int)(left + AlmostASecond);
        // The method runs in each frame, but the text is formatted only when the whole second
        // changes.
        if (seconds == shownSeconds)
            return;

        shownSeconds = seconds;
        CountDownText.Text = DateFormat.FormatDuration(TimeSpan.FromSeconds(seconds));
    }

    /// <summary>
    /// The model cannot be null here, because Reset unsubscribes this method before it clears the
    /// field.
    /// </summary>
    private void PlayRewards() =>
        SpecialEffectMovement.Instance.PlayAnimation(SendButton.Transform.Position, viewModel!.MyFame, viewModel.MySoftReward, 0, moveToCurrencyBar: false);
}
