/*
 * Execute refuses a second opening while isOpen is set, then binds OnRewarded and starts
 * OpenAndWatch, which waits for the view and hooks its destruction. OnClosed resets the shared
 * view and isOpen, then publishes LoginCalendarClosedEvent. Reward events take a separate path:
 * OnRewarded keeps those that belong to the configured calendar, and passes them to ShowItems or,
 * while the view is alive, to PlayParticles.
 */
using Zephra.Net;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Opens the login calendar, but never twice at a time. Reports when it closes, and shows the rewards of claimed goals.</summary>
public sealed class LoginCalendarOpenEventHandlerOverride(IViewManager viewManager, ILoginCalendarController controller, IEventBus eventBus)
    : LoginCalendarOpenEventHandler(viewManager, controller, eventBus)
{
    private LoginCalendarView? view;
    private bool isOpen;

    protected override string RendererTemplateAddress => "login_cal_goal_item_renderer";

    public override void Execute(LoginCalendarOpenEvent eventItem)
    {
        if (isOpen)
        {
            Report.Error("Could not open login calendar, it seems to already be open");
            return;
        }

        // Set before the view has loaded, so that a second event during loading is refused too.
        isOpen = true;

        // The handler stays bound after the calendar has closed, since a reward's notice may come later. Unbinding first avoids binding it twice.
        Bus.UnbindFromEvent<RewardEvent>(OnRewarded);
        Bus.BindToEvent<RewardEvent>(OnRewarded);
        OpenAndWatch().Detach("The login calendar did not open");
    }

    private async Task OpenAndWatch()
    {
        view = await Open();
        // A view that is already gone after loading will not raise Destroyed any more, so the
        // closing is reported at once.
        if (view.IsAlive())
            view.Destroyed += _ => OnClosed();
        else
            OnClosed();
    }

    /// <summary>
    /// The state is reset before the event goes out, so a listener that opens the calendar again in
    /// response is not refused.
    /// </summary>
    private void OnClosed()
    {
        (view, isOpen) = (null, false);
        Bus.Publish(new LoginCalendarClosedEvent());
    }

    private void OnRewarded(RewardEvent e)
    {
        var reward = e.Payload.GetRewardPayload();
        // The reward id only has to contain the calendar's id, in the same case. A null reward id
        // gives null here, not true, and is dropped.
        if (e.Type != RewardEventType.ACTIVE_REWARD_RECEIVED || GameConfig.Instance.LoginCalendarDefinitionId is not { } calendarId ||
            reward.RewardId?.Contains(calendarId, StringComparison.Ordinal) != true)
            return;

        // Only a reward with items and no currency entries gets the popup, which needs no open
        // calendar. One item together with 100 soft currency takes the other branch and plays
        // particles.
        if (reward is { CurrencyRewards: null or { Count: 0 }, ItemCollects: { Count: > 0 } items })
            ShowItems(reward.RewardId, items);
        else if (view.IsAlive())
            PlayParticles(view.Transform, reward);
    }

    private static void PlayParticles(Transform start, PresenceNotificationRewardEarnedPayload reward)
    {
        // Without currencies an empty set is used, so both lookups below give 0 and the experience
        // can still be shown.
        var currencies = reward.CurrencyRewards ?? [];
        SpecialEffectMovement.Instance.PlayAnimation(start, reward.Xp, (int)currencies.GetValueOrDefault("soft"), (int)currencies.GetValueOrDefault("hard"));
    }

    private void ShowItems(string rewardId, List<RewardItemCollect> items)
    {
        List<IItemCollect> collects = [.. items.Select(item =>
            new ItemCollect { Guid = item.CollectId, ItemTemplateLookupId = item.ItemTemplateLookupId, CollectType = rewardId })];
        var popup = ServiceLocator.GetInstance<IGenericRewardPopups>()
            .Open(collects, "VYX2_REWARDS_YOURREWARD", rewardId, new GenericItemsCollectsHandler());
        // Without a popup there is no closing to wait for, so the event is published at once and
        // its listeners are not left waiting.
        if (popup is null)
            TellShown();
        else
            popup.Closed += _ => TellShown();

        void TellShown() => Bus.Publish(new LoginCalendarItemShownEvent(rewardId));
    }
}
