/*
 * Configures a gift popup from a dictionary of parameters and claims the gift when its box has
 * opened. ExtractParameters turns the dictionary into fields, from which SetupData derives the
 * status and the visible elements. DailyGiftPopupAnimBehaviour calls ClaimGift when the opening
 * animation ends. A time-limited reward must then be granted through PickupManager before Collect
 * runs, while any other gift goes straight to ClaimItem. A locked reward refuses taps and offers
 * the VIP screen instead.
 */
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>The popup in which the player opens a gift from a room.</summary>
public sealed class GiftPickupPopup : OpenGiftPopupBase
{
    public const string GiftPickupItemDataKey = "GIFT_PICKUPITEM_DATA_KEY";
    public const string PickUpRewardDataKey = "PICKUP_REWARD_DATA_KEY";
    public const string PropModelKey = "PROP_MODEL_Key";
    public const string RewardCollectKey = "REWARD_COLLECT_Key";
    public const string IsTimeLimitedRewardKey = "IS_TIME_LIMITED_REWARD_Key";
    public const string MessageTextLocalKey = "MESSAGE_LOCAL_Key";

    private const string VipSparkleParticleKey = "receive_gift_particles_sparkle_vip";

    /// <summary>
    /// Component ids, which must match the popup's layout; where a lookup yields null, the element
    /// is skipped.
    /// </summary>
    private const string BecomeVipButton = "7a075a35-9d53-40ce-b07c-db491f8ee7a5";
    private const string VipBadge = "40f75c81-e63d-41ac-8bc1-ab22ce928577";
    private const string VipSale = "d4a8e93b-0c86-4d21-abac-9cddf568b809";
    private const string GoldenBoxSparkles = "a235fe85-ffbf-46e0-b13d-460701c1e119";
    private const string GoldenLidSparkles = "fb5425b0-0809-444e-96eb-60adaf88cffd";

    private GenericItemsCollectsHandler? rewardCollectHandler;
    private bool isTimeLimitedReward;
    private ButtonUI? becomeVipButton;

    /// <summary>
    /// False without a reward, as is IsLocked; where either is true, PickUpRewardData is therefore
    /// not null.
    /// </summary>
    private bool IsVipGift => PickUpRewardData?.IsForMembers() == true;

    private bool IsLocked => PickUpRewardData?.IsLockedForPlayer() == true;

    /// <summary>
    /// Stores each argument under its key, nulls included. A new parameter also needs a line in
    /// ExtractParameters to reach a field.
    /// </summary>
    public static Dictionary<string, object?> CreateParametersObject(
        GiftPickupConfig.GiftPickupItem? giftPickupItemData,
        Reward? pickUpRewardData,
        PropModel? propModel,
        GenericItemsCollectsHandler? rewardCollect,
        bool isTimeLimitedReward,
        string? messageLocals) => new()
    {
        [GiftPickupItemDataKey] = giftPickupItemData,
        [PickUpRewardDataKey] = pickUpRewardData,
        [PropModelKey] = propModel,
        [RewardCollectKey] = rewardCollect,
        [IsTimeLimitedRewardKey] = isTimeLimitedReward,
        [MessageTextLocalKey] = messageLocals,
    };

    public override void ResetData(Dictionary<string, object?> parameters)
    {
        base.ResetData(parameters);
        // The new reward may be for members where the old one was not, so a loaded popup chooses
        // its sparkles again.
        if (IsLoaded())
            LoadSparkleParticles();
    }

    public override void ClaimGift()
    {
        // The animation behaviour calls this at each exit once the count has reached the opening
        // value, so calls during a running claim are dropped.
        if (ClaimingGift)
            return;

        ClaimingGift = true;
        if (isTimeLimitedReward && PickUpRewardData is { } reward)
        {
            HandleTimeLimitedReward(reward).Detach("A gift could not be claimed");
            return;
        }

        RemoveItemFromChatroom();
        ClaimItem();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "gift_pickup_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        becomeVipButton = GetComponentById<ButtonUI>(BecomeVipButton);
        becomeVipButton?.Clicked += OnBecomeVipClicked;
    }

    protected override void OnDisposed()
    {
        becomeVipButton?.Clicked -= OnBecomeVipClicked;
        base.OnDisposed();
    }

    protected override void ExtractParameters()
    {
        // A missing key, a value of another type or absent Parameters gives null, or false for the
        // flag, and throws nothing.
        GiftPickupItemData = Parameters?.GetValueOrDefault(GiftPickupItemDataKey) as GiftPickupConfig.GiftPickupItem;
        PickUpRewardData = Parameters?.GetValueOrDefault(PickUpRewardDataKey) as Reward;
        rewardCollectHandler = Parameters?.GetValueOrDefault(RewardCollectKey) as GenericItemsCollectsHandler;
        isTimeLimitedReward = Parameters?.GetValueOrDefault(IsTimeLimitedRewardKey) is true;
        MessageLocalsKey = Parameters?.GetValueOrDefault(MessageTextLocalKey) as string;
    }

    protected override void SetupData()
    {
        // Set first, because the hint and the VIP button below depend on it. A popup without a
        // reward counts as expired and shows neither.
        GiftStatus = PickUpRewardData?.State ?? TimeLimitedRewardsState.Expired;
        GetComponentById<ImageUI>(VipBadge)?.Visible = IsVipGift;
        GetComponentById<ContainerUI>(VipSale)?.Visible = IsVipGift && VYX2VIPHandler.OfferIsOnSale();
        GetComponentById("hint")?.Visible = GetInitialAnimatorAvailability();
        // A locked gift that is not yet active shows the button too; just an expired one does not.
        becomeVipButton?.Visible = IsLocked && GiftStatus != TimeLimitedRewardsState.Expired;
    }

    protected override void OnBackgroundButtonClicked()
    {
        // Reports that the player left an active gift which he could not open; IsLocked guarantees
        // the reward whose id is sent.
        if (GiftStatus == TimeLimitedRewardsState.Active && IsLocked)
            PickupManager.Instance.SendQuillfenEvent("inactive", PickUpRewardData!.Id);
        base.OnBackgroundButtonClicked();
    }

    protected override void ActiveGiftInteraction()
    {
        if (IsLocked)
            RefuseTap();
        else
            base.ActiveGiftInteraction();
    }

    protected override bool GetInitialAnimatorAvailability() => GiftStatus == TimeLimitedRewardsState.Active && !IsLocked;

    protected override void LoadSparkleParticles()
    {
        var (vipBox, vipLid) = (GetComponentById<ContainerUI>(GoldenBoxSparkles), GetComponentById<ContainerUI>(GoldenLidSparkles));
        // A container shows when its kind matches the gift. For a member gift, vipBox gives true
        // == true and shows, while SparkleParticleBoxContainer gives true == false and hides; for
        // an ordinary gift both results are reversed.
        foreach (var container in (ContainerUI?[])[vipBox, vipLid, SparkleParticleBoxContainer, SparkleParticleLidContainer])
            container?.Visible = IsVipGift == (container == vipBox || container == vipLid);

        if (IsVipGift)
            Sparkle(VipSparkleParticleKey, vipBox, vipLid);
        else
            base.LoadSparkleParticles();
    }

    protected override void SetupTextInitialState()
    {
        base.SetupTextInitialState();
        // The text receives the day of the month on which the reward starts, such as 24 for a
        // start on the 24th.
        if (isTimeLimitedReward)
            TitleText?.SetLocalizeKey("VYX2_DAILYGIFTS_TEXT", [PickUpRewardData?.StartDate.Day]);
    }

    protected override void SetupTextNotActiveState()
    {
        if (IsVipGift)
            TitleText?.SetLocalizeKey("VYX2_DAILYGIFTS_VIP_TEXT", [PickUpRewardData!.StartDate.Day]);
    }

    protected override void SetupTextActiveState()
    {
        // A locked gift keeps the VIP title and skips the base text for a gift that can be opened.
        TitleText?.SetLocalizeKey(IsLocked ? "VYX2_DAILYGIFTS_VIP_TODAY" : MessageLocalsKey);
        if (!IsLocked)
            base.SetupTextActiveState();
    }

    protected override void ClaimItem() => PickupManager.Instance.ClaimItem(rewardCollectHandler);

    /// <summary>Claims the reward, even if the popup is closed meanwhile, since the service may already have paid.</summary>
    private async Task HandleTimeLimitedReward(Reward reward)
    {
        try
        {
            // The token belongs to the user's session and not to the popup, so closing the popup
            // does not cancel the claim.
            if (await PickupManager.Instance.ClaimTimeLimitedRewards(Current.Profile!.Id, reward.Id, reward, DataModels.Get<UserSession>().CancellationToken))
                Collect(reward);
            else
                Report.Error($"Failed to claim Time Limited reward {reward.Id}");
        }
        finally
        {
            // Runs after a refusal or an exception as well, so that ClaimGift accepts another
            // attempt.
            ClaimingGift = false;
        }
    }

    private void Collect(Reward reward)
    {
        // Updated before Close, because closing makes GiftPickupObjectBehaviour read the pickups
        // left to decide whether the prop disappears.
        PickupManager.Instance.UpdatePickup(reward);
        RemoveItemFromChatroom();
        if (reward.Recurrence == TimeLimitedRewardsRecurrence.Weekly)
            ClaimItem();
        // The popup may be gone after the wait, and then there is no box to fly from. The daily
        // quests are counted separately below, so they do not depend on it.
        if (reward.IsDaily() && GiftBoxContainer.IsAlive())
            reward.FlyFrom(GiftBoxContainer.Transform.Position);
        if (reward.IsDaily())
            reward.CountForDailyQuests();
        Close();
    }

    /// <summary>
    /// Records the gift's id and leaves the prop alone; SetItemAppearance consults the record when
    /// it next runs. CollectedGifts ignores ids without "xmas".
    /// </summary>
    private void RemoveItemFromChatroom()
    {
        if (GiftPickupItemData is { } gift)
            CollectedGifts.AddGiftId(gift.GiftId);
    }

    private void OnBecomeVipClicked()
    {
        // Checked at the click: if the reward is no longer locked, the button just closes the
        // popup.
        if (IsLocked)
        {
            EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_VIP_SCREEN, new TrackedScreenPayload(PickupRules.OnlyVipPopup)));
            if (PickUpRewardData!.IsDaily())
                QuillfenPathEventHandler.Send("vip", "vip_screen");
        }

        Close();
    }
}
