/*
 * Connects the authored buttons to events and hands the badges to the notification controllers.
 * OnStarted does all the wiring, and Close only deactivates the object, so handlers and
 * registrations are still there when the corner is shown again. A listener for logins refreshes
 * the labels.
 */
using Engine.UI;
using Vyx2.Analytics;
using Vyx2.Core;
using Vyx2.Quests;
using Vyx2.Rewards;
using Vyx2.Social;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>
/// The upper left corner of the main screen, with buttons for settings, gifts, daily goals, news and rewards. It is never destroyed
/// while the program runs.
/// </summary>
public sealed class MainUITopLeft : View
{

    /// <summary>
    /// The buttons may be missing from a layout: OnStarted skips the handler of a button that is
    /// null.
    /// </summary>
    [Authored]
    private Button? SettingsButton { get; set; }

    [Authored]
    private Button? GiftCenterButton { get; set; }

    /// <summary>
    /// Unlike the buttons, the badges must be assigned, because OnStarted passes them to their
    /// controllers without a check.
    /// </summary>
    [Authored]
    private RectTransform GiftCenterBadge { get; set; } = null!;

    [Authored]
    private Button? DailyGoalsButton { get; set; }

    [Authored]
    private RectTransform DailyGoalsBadge { get; set; } = null!;

    [Authored]
    private Button? NewsButton { get; set; }

    [Authored]
    private Button? RewardCenterButton { get; set; }

    [Authored]
    private RectTransform RewardCenterBadge { get; set; } = null!;

    public override void Close() => SceneObject.SetActive(false);

    protected override void OnStarted()
    {
        base.OnStarted();
        var bus = ServiceLocator.GetInstance<IEventBus>();
        SettingsButton?.Clicked.Add(() => bus.Publish(new GameOptionsOpenEvent()));
        GiftCenterButton?.Clicked.Add(() => bus.Publish(new GiftsEvent(GiftsEventType.OPEN_GIFT_CENTER)));
        DailyGoalsButton?.Clicked.Add(OpenDailyGoals);
        NewsButton?.Clicked.Add(NewsCenter.OpenDocked);
        RewardCenterButton?.Clicked.Add(() => bus.Publish(new OpenFeatureEvent(OpenFeatureEventType.RewardCenter)));
        GiftCenterNotificationController.Instance.RegisterRenderer(GiftCenterBadge);
        // The controller receives null here if the layout has no such button.
        GiftCenterNotificationController.Instance.GiftCenterButton = GiftCenterButton?.RectTransform;
        DailyQuestNotificationController.Instance.RegisterRenderer(DailyGoalsBadge);
        RewardCenterNotificationController.Instance.RegisterRenderer(RewardCenterBadge);
        RewardCenterNotificationController.Instance.RewardCenterButton = RewardCenterButton?.RectTransform;
        this.Listen<LoginEvent>(RefreshLocalizers);
    }

    private static void OpenDailyGoals()
    {
        // The click is recorded before the popup is requested. The quest step comes last and is
        // not awaited, so neither of the others depends on it.
        QuillfenEntityActionHandler.CreateEvent("daily_goal", "click", "main_ui_button");
        EventBus.Instance.Publish(new OpenDailyQuestPopupEvent());
        _ = IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_outro_1_OpenDailyQuest);
    }

    /// <summary>Translates the labels again at each login, because the next player may use another language.</summary>
    private void RefreshLocalizers(LoginEvent e)
    {
        // Only the two kinds of successful login pass, by hand or automatic. Other login events
        // leave the labels as they are.
        if (e.Type is not (LoginEventType.LOGIN_SUCCESSFUL or LoginEventType.AUTO_LOGIN_SUCCESSFUL))
            return;

        // Inactive children are included, since a label that is hidden now would otherwise appear
        // later in the previous player's language.
        foreach (var label in SceneObject.GetAllInChildren<TemplateLocalize>(includeInactive: true))
            label.Refresh();
    }
}
