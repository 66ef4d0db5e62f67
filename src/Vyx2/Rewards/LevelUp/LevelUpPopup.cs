/*
 * Shows the level that the player has reached and the coins for it. Open passes the former level
 * in the parameters and SetupComponents reads the current one; from both, NewLevels derives the
 * range that ShowCoins adds up and OnClickedOK reports. The level therefore has to be read before
 * either of them uses the range.
 */
using System.Globalization;
using Engine.Animation;
using Vyx2.Hud;
using Zephra.Assets;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Congratulates the player on a new level and shows the coins that it has brought.</summary>
public sealed class LevelUpPopup : UILoadable
{
    private const string LayoutId = "22955f90-0ed4-46d9-8149-8d7e88150c13";
    private const string Level = "eaf5520e-fe77-424f-a32b-08942b1f35f5";
    private const string DoneButton = "4f76d321-9b8e-48c7-b9c0-f74b9ea4709a";
    private const string Coins = "5514d3a0-9cad-4477-ba6d-1427d3de1167";
    private const string FormerLevelKey = "former level";
    private const int LevelOfInAppReview = 5;

    private readonly CancellationTokenSource tokenSource = new();
    private int level;

    private IEnumerable<int> NewLevels
    {
        get
        {
            // A former level of 3 and a level of 6 give first = 4, so the levels are 4, 5 and 6.
            // Math.Min keeps the count at 1 or more: a former level of 8 would otherwise make it
            // -2, and Range would throw.
            var first = Math.Min(level, (Parameters?.GetValueOrDefault(FormerLevelKey) as int? ?? level - 1) + 1);
            return Enumerable.Range(first, level - first + 1);
        }
    }

    /// <param name="formerLevel">The level before. The popup adds up the coins of all levels after it; null counts only the newest level.</param>
    public static LevelUpPopup Open(int? formerLevel = null)
    {
        Managers.UIManager.CloseAllInstancesOf(LayoutId);
        return Managers.UIManager.Open<LevelUpPopup>(nameof(UIConfig.FixedLayers.Back), parameters: new() { [FormerLevelKey] = formerLevel });
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "level_up_reward_screen";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        level = DataModels.Get<Experience>().ExperienceData?.Level ?? 0;
        Part<TextUI>(Level).SetText(level.ToString(CultureInfo.InvariantCulture));
        var okButton = this.OnClick(DoneButton, OnClickedOK)!;
        ShowCoins(Part<TextUI>(Coins), okButton, tokenSource.Token).Detach("The coins for a new level could not be shown");
        SceneObject.AddComponent<Animator>().Controller = App.Resources.Load<AnimatorController>("config/animators/LevelUpRewardScreen");
    }

    protected override void OnDisposed()
    {
        // Ends the wait in ShowCoins, which would otherwise go on to change the text of a closed
        // popup.
        tokenSource.Cancel();
        base.OnDisposed();
    }

    private async Task ShowCoins(TextUI amountText, ButtonUI source, CancellationToken token)
    {
        // Stays hidden if the config cannot be loaded.
        amountText.Visible = false;
        using var loader = Managers.AssetManager.LoadAssetAsync<CoinRewardsPerLevel>("coin_rewards_per_level");
        if (await loader.WaitAsync(token) is not { } rewards)
        {
            Report.Error($"Loading reward config {loader.Key} failed! Message: {loader.ErrorMessage}");
            return;
        }

        // With the default numbers, levels 4 to 6 give 1000 + 1200 + 1300 = 3500.
        var coins = NewLevels.Sum(rewards.GetGlintCoinRewardAmountAtLevel);
        amountText.Visible = true;
        amountText.SetText(coins.ToString(CultureInfo.InvariantCulture));
        SpecialEffectMovement.Instance.PlayAnimation(source.Transform.Position, 0, coins, 0, moveToCurrencyBar: true);
    }

    private void OnClickedOK()
    {
        // Looks at the newest level only, so a jump from 4 to 6 publishes no review event.
        if (level == LevelOfInAppReview)
            EventBus.Instance.Publish(new AppReviewEvent(AppReviewEventType.SHOW_APP_REVIEW));
        Close();
        // Reports the levels in rising order, including those passed in a jump.
        foreach (var reached in NewLevels)
            ServiceLocator.GetInstance<ILevelGatingController>().LevelUp(reached);
    }
}
