/*
 * Shows one PopupReward, handed over through the parameters, and claims it when the player clicks.
 * SetupComponents finds the texts and buttons and starts to load the reward config. When that
 * arrives, OnConfigLoaded opens the layout for the type of the reward, and Fill runs after the
 * layout has loaded or failed. A click on the claim button chooses the claim by type and content,
 * then closes the popup without waiting for an answer. OnDisposed detaches the button handlers and
 * releases the loaders.
 */
using System.Globalization;
using Vyx2.Core;
using Vyx2.UI;
using Zephra.Assets;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.UI;
using static Vyx2.Rewards.GenericRewardPopupType;

namespace Vyx2.Rewards;

/// <summary>Shows the player a reward and lets him claim it. The type of the reward decides which layout is used for the picture.</summary>
public sealed partial class GenericRewardPopup : UILoadable
{
    private const string RewardKey = "reward";

    private const string ClaimButton = "accb2c5d-6ff0-4c93-99cf-efe213868bb3";
    private const string OkButton = "9499bfb1-7eb2-425f-968d-926cdf229034";
    private const string Picture = "76eb64ed-313b-4ce7-8292-223725c52da7";

    private IAssetLoader<RewardConfig>? configLoader;
    private ButtonUI? claimButton;
    private ButtonUI? okButton;

    public event EventHandler<GenericRewardPopup>? GenericRewardPopupIsClosed;

    /// <summary>
    /// Read from the parameters on each access. If the reward is missing, a substitute of type none
    /// stands in: it has no layout and is not claimable, so the popup only offers the OK button.
    /// </summary>
    public PopupReward AllData => Parameters?.GetValueOrDefault(RewardKey) as PopupReward ?? new PopupReward(null, none, null, Claimable: false);

    /// <summary>
    /// Two types can share a layout. Null means that the type has none, and OnConfigLoaded then
    /// stops before Fill.
    /// </summary>
    private string? ContentLayoutId => AllData.Type switch
    {
        reward_welcome => "b77b8aba-059b-4342-a796-20152e53743c",
        reward_daily or redeem_code => "5846aeac-2d7a-4138-800e-20233eb11f5d",
        reward_weekly => "5c0348af-5e83-4c2a-9dd3-5436a5ae80ab",
        general_reward or achievement => "d7598cd0-1a86-48a5-b8ee-cdff2f3289ba",
        competition_reward => "b53fe8e7-e76d-4c51-a6e1-e72c8210c3c4",
        _ => null,
    };

    public static GenericRewardPopup Open(PopupReward reward) =>
        Managers.UIManager.Open<GenericRewardPopup>(nameof(UIConfig.FixedLayers.Back), parameters: new() { [RewardKey] = reward });

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "generic_reward_popup";
        RegisterDependencies<TextAsset>(["reward_welcome", "reward_daily", "reward_weekly", "generic_reward_image", "reward_competition"], checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        FindTexts();
        claimButton = GetComponentById<ButtonUI>(ClaimButton);
        okButton = GetComponentById<ButtonUI>(OkButton);
        claimButton?.Clicked += OnClickedClaim;
        okButton?.Clicked += Close;
        // Exactly one of the two buttons is visible. A reward that cannot be claimed can only be
        // dismissed.
        claimButton?.Visible = AllData.Claimable;
        okButton?.Visible = !AllData.Claimable;
        configLoader = Managers.AssetManager.LoadAssetAsync<RewardConfig>(ConfigNames.RewardsConfig);
        configLoader.Completed += OnConfigLoaded;
    }

    protected override void OnDisposed()
    {
        // Listeners hear of the closing first, while the loaders and button handlers are still in
        // place.
        GenericRewardPopupIsClosed?.Invoke(this, this);
        claimButton?.Clicked -= OnClickedClaim;
        okButton?.Clicked -= Close;
        configLoader?.Dispose();
        spriteLoader?.Dispose();
        base.OnDisposed();
    }

    private void OnConfigLoaded(IAssetLoader<RewardConfig> loaded)
    {
        // Without the config Fill does not run, so the optional texts and the amounts stay hidden.
        // The buttons do not depend on it.
        if (loaded.Result is not { } config)
        {
            Report.Error($"Loading reward config {loaded.Key} failed! + {loaded.ErrorMessage}");
            return;
        }

        if (ContentLayoutId is not { } id || GetComponentById<ContainerUI>(Picture) is not { } placeholder)
            return;

        // If the layout of the picture cannot be loaded, the texts are shown without it.
        content = Managers.UIManager.OpenById(id, dontDestroy: DontDestroy);
        UIUtility.AddInPlaceholder(content.RectTransform, placeholder.RectTransform);
        content.Loaded += _ => Fill(config);
        content.Failed += _ => Fill(config);
    }

    private void OnClickedClaim()
    {
        // Clicks that arrive before the popup itself has loaded are ignored, and the popup stays
        // open.
        if (AssetState != LoadableState.Loaded)
            return;

        // Type and content must fit together. A weekly reward without an IItemCollect, for
        // example, falls through to the default case and is reported; the popup closes all the
        // same.
        switch (AllData.Type, AllData.Content)
        {
            case (reward_welcome, var amount):
                // The amount is used only for the animation, since the handler receives just the
                // key. The text "100" lets 100 coins fly, and text that is not a number counts as
                // 0.
                ClaimProgression(CollectTypeConstants.WelcomeGiftCollectsKey, int.TryParse(amount as string, CultureInfo.InvariantCulture, out var coins) ? coins : 0, 0);
                break;
            case (reward_daily, var daily):
                ClaimProgression(CollectTypeConstants.DailyGiftCollectsKey, daily as IProgressionCollect);
                break;
            case (reward_weekly, IItemCollect item):
                AllData.Handler?.ClaimItemCollects(CollectTypeConstants.WeeklyGiftCollectsKey, item, null);
                break;
            case (general_reward or competition_reward, var gift):
                ClaimGeneral(AllData.Type == general_reward ? CollectTypeConstants.GeneralGiftCollectsKey : CollectTypeConstants.CompetitionCollectKey, gift);
                break;
            case (achievement, AchievementKey key):
                GenericRewardPopupHandler.ClaimAchievementRequest(key.ToString()).Detach("An achievement will be shown again");
                break;
            case (redeem_code, _):
                // Nothing is claimed here; the click only plays the animation. The casts cut off
                // fractions, so 2.9 becomes 2.
                ShowVisualFeedback((int)(Redeemed("SoftCurrency") ?? 0f), (int)(Redeemed("HardCurrency") ?? 0f));
                break;
            default:
                Report.Error($"Could not claim on generic reward type, of switch: {AllData.Type}");
                break;
        }

        Close();
    }

    private void ClaimGeneral(string collectsType, object? gift)
    {
        // The item is tested first, so content that is both kinds is claimed as an item. Items
        // bring no flying coins.
        if (gift is IItemCollect item)
            AllData.Handler?.ClaimItemCollects(collectsType, item, null);
        else if (gift is IProgressionCollect collect)
            ClaimProgression(collectsType, collect);
    }

    /// <summary>
    /// Missing content gives zero amounts, but the claim for the key is still sent to the handler.
    /// </summary>
    private void ClaimProgression(string collectsType, IProgressionCollect? collect) =>
        ClaimProgression(collectsType, collect?.SoftCurrencyReward ?? 0, collect?.HardCurrencyReward ?? 0);

    private void ClaimProgression(string collectsType, int glintCoins, int diamonds)
    {
        AllData.Handler?.ClaimProgressionCollects(collectsType);
        ShowVisualFeedback(glintCoins, diamonds);
    }

    /// <summary>
    /// The second argument is the fame, which is passed as zero, so experience in the reward does
    /// not fly. The start is the claim button, so this has to run before the popup closes.
    /// </summary>
    private void ShowVisualFeedback(int glintCoins, int diamonds) =>
        SpecialEffectMovement.Instance.PlayAnimation(claimButton!.Transform.Position, 0, glintCoins, diamonds);

    /// <summary>
    /// Entries without an amount are skipped, and the last of the others wins: 100 followed by 250
    /// gives 250. Null means that the content is no array of bundled items or has no such entry.
    /// </summary>
    private float? Redeemed(string reference) =>
        (AllData.Content as IAPBundledItem[])?.LastOrDefault(item => item.ItemReference == reference && item.Amount is not null)?.Amount;
}
