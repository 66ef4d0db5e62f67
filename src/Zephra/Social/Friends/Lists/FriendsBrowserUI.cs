/*
 * Keeps one friends screen on display: Open brings an instance that exists to the front or opens a
 * new one, and then gives it the caller's settings. The tabs and lists are run by a
 * FriendsBrowserViewController, which SetupComponents creates and OnDisposed destroys.
 * FriendsBrowserUsage.Enter and Leave decide whether the start and the end of the use are
 * published for analytics.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The full screen with friends, friend requests and search that opens from a profile.</summary>
public sealed class FriendsBrowserUI : UILoadable
{
    private const string FeatureName = "friends_browser";
    private const string Layer = nameof(UIConfig.FixedLayers.Back);

    /// <summary>
    /// Open assigns the caller's settings only after the UI manager has returned the screen, so
    /// SetupComponents works with this default if it runs before that.
    /// </summary>
    private FriendsBrowserConfig config = new DefaultFriendsBrowserConfig();
    private FriendsBrowserViewController? controller;

    /// <summary>Opens the screen. If it is open already, it moves to the front and returns to its first tab.</summary>
    public static FriendsBrowserUI Open(FriendsBrowserConfig config)
    {
        var screens = Managers.UIManager;
        var browser = screens.GetFirstInstanceOf<FriendsBrowserUI>() is { } open ? screens.MoveToLayer(open, Layer, int.MaxValue) : OpenNew(config);
        browser.config = config;
        // A controller that exists has been set up with earlier settings and must take the new
        // ones. If there is none yet, SetupComponents reads them from the field later.
        browser.controller?.SetupFromConfig(config);
        return browser;
    }

    private static FriendsBrowserUI OpenNew(FriendsBrowserConfig config)
    {
        if (FriendsBrowserUsage.Enter())
        {
            EventBus.Instance.Publish(new AnalyticsEvent(
                AnalyticsEventType.START_TRACKING_FEATURE_USAGE,
                AnalyticsPayload.ConfigureStartTrackingFeatureUsageEvent(FeatureName, config.Sender, null, "full_screen", willChangeScene: false)));
        }

        return Managers.UIManager.Open<FriendsBrowserUI>(Layer);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "friends_browser";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        controller = new FriendsBrowserViewController(this);
        controller.SetupFromConfig(config);
    }

    protected override void OnRectChanged()
    {
        base.OnRectChanged();
        controller?.FitColumns();
    }

    protected override void OnDisposed()
    {
        if (FriendsBrowserUsage.Leave())
        {
            EventBus.Instance.Publish(new AnalyticsEvent(
                AnalyticsEventType.FINISH_TRACKING_AND_SEND_FEATURE_USAGE, AnalyticsPayload.ConfigureFinishTrackingFeatureUsageEvent(FeatureName)));
        }

        controller?.Destroy();
        controller = null;
        base.OnDisposed();
    }
}
