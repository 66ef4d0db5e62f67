/*
 * Opens UI elements on the "Back" layer and puts them into placeholders. Badges are looked up
 * first, so that a placeholder does not collect several, and an open gift popup is reused.
 * Snapshots and VIP badges are created anew at each call, so their callers have to keep and close
 * them.
 */
using Vyx2.Rewards;
using Vyx2.Rooms;
using Vyx2.Social;
using Vyx2.UI;
using Zephra.Rewards;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Creates badges and pictures of players in the placeholders of a screen.</summary>
public static class UIFactory
{
    private const string Back = nameof(UIConfig.FixedLayers.Back);

    /// <summary>Adds a badge to a placeholder, or gives the one that is already there.</summary>
    public static NotificationRenderer CreateNotification(RectTransform? placeholder, bool dontDestroy)
    {
        // A badge that is found keeps its own content and lifetime; dontDestroy has no effect on
        // it.
        if (NotificationIn(placeholder) is { } present)
            return present;

        var bubble = Managers.UIManager.Open<NotificationRenderer>(Back, dontDestroy);
        // Without a living placeholder the badge is still opened and returned, but not placed.
        if (placeholder.IsAlive())
            UIUtility.AddInPlaceholder(bubble.RectTransform, placeholder);
        // The badge may not have loaded yet; its handler keeps the request.
        bubble.ShowIcon();
        return bubble;
    }

    /// <summary>
    /// Does nothing if the placeholder is gone or holds no usable badge.
    /// </summary>
    public static void RemoveNotification(RectTransform? placeholder) => NotificationIn(placeholder)?.Close();

    public static StandardProfileSnapshot CreateStandardProfileSnapshot(Profile profile, RectTransform? placeholder, bool renderVipBadge, bool dontDestroy)
    {
        var snapshot = Managers.UIManager.Open<StandardProfileSnapshot>(Back, dontDestroy);
        if (placeholder.IsAlive())
            UIUtility.AddInPlaceholder(snapshot.RectTransform, placeholder);
        snapshot.SetupForProfile(profile, renderVipBadge);
        return snapshot;
    }

    /// <summary>
    /// Fills an existing snapshot again instead of opening another; the VIP badge is requested here
    /// regardless of how the snapshot was created.
    /// </summary>
    public static void UpdateStandardProfileSnapshot(StandardProfileSnapshot profileSnapshot, Profile profile) =>
        profileSnapshot.SetupForProfile(profile, renderVipBadge: true);

    /// <summary>Creates a VIP badge, which replaces the placeholder when it has loaded.</summary>
    public static VipBadge CreateVipBadge(RectTransform? placeholder, bool dontDestroy)
    {
        var badge = Managers.UIManager.Open<VipBadge>(Back, dontDestroy, VipBadge.CreateParameters(true));
        badge.SceneObject.Layer = LayerTable.UI;
        if (placeholder.IsAlive())
            UIUtility.ReplacePlaceholder(badge, placeholder);
        return badge;
    }

    /// <summary>Opens the popup of a gift. If one is already open, that one shows the new gift.</summary>
    public static GiftPickupPopup CreateGiftPickupPopup(
        GiftPickupConfig.GiftPickupItem? giftData,
        Reward? pickUpRewardData,
        PropModel? propModel,
        GenericItemsCollectsHandler? rewardCollect,
        bool isTimeLimitedReward,
        bool showAtStart,
        string? messageLocals)
    {
        // Built before the check, since both a new popup and an open one take the same parameters.
        var parameters = GiftPickupPopup.CreateParametersObject(giftData, pickUpRewardData, propModel, rewardCollect, isTimeLimitedReward, messageLocals);
        if (Managers.UIManager.GetFirstInstanceOf<GiftPickupPopup>() is not { } open)
            return Managers.UIManager.Open<GiftPickupPopup>(Back, dontDestroy: false, parameters, showAtStart);

        // showAtStart applies just to a new popup and is ignored here.
        open.ResetData(parameters);
        return open;
    }

    /// <summary>
    /// Inactive badges count, because the screen around them may be hidden. Those being destroyed
    /// do not: a badge closed a moment ago can still hang in the placeholder, and returning it
    /// would leave the place empty soon after.
    /// </summary>
    private static NotificationRenderer? NotificationIn(RectTransform? placeholder) => placeholder.OrNull()?.SceneObject
        .GetAllInChildren<NotificationRenderer>(includeInactive: true)
        .FirstOrDefault(bubble => bubble.AssetState is not (LoadableState.Destroying or LoadableState.Destroyed));
}
