/*
 * Runs after a greeting has been sent: the base handler goes first, then two tasks start that do
 * not wait for each other. Report looks up the receiver and the greeting's definition to fill an
 * analytics event, and CountForGoals publishes quest progress that depends on the receiver's
 * level. Both use the session's cancellation token, and a failure in one does not stop the other.
 */
using Vyx2.Analytics;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Reports a sent greeting to analytics, and counts it for the daily quests.</summary>
public sealed class SendGreetingSucceededEventHandlerOverride(IViewManager viewManager, IGreetingController greetingController, IEventBus eventBus)
    : SendGreetingSucceededEventHandler(viewManager)
{
    private static UserSession Session => DataModels.Get<UserSession>();

    public override void Execute(SendGreetingSucceededEvent e)
    {
        base.Execute(e);
        Report(e.GreetingType, e.ReceiverId).Detach("A greeting was not reported");
        CountForGoals(e.ReceiverId).Detach("A greeting did not count for the daily goals");
    }

    private async Task Report(string type, string receiverId)
    {
        var receiver = (await ProfileManager.Instance.GetProfileLevelFromCacheOrService(receiverId, Session.CancellationToken))!;
        // The event carries only the type and the receiver's id, so cost and rewards are looked up
        // again for the levels of both players.
        var greetings = await greetingController.GetGreetingDefinitions(Session.Profile!.Level, receiver.Level, Session.CancellationToken);
        // Throws if the list lacks the type; then no analytics event is published.
        var sent = greetings.First(greeting => greeting.Id == type);
        QuillfenVYX2Setup.SetUserInteractionContext(receiver, receiver.Level.ToString());
        // The receiver's rewards go in as text, while the transaction holds the sender's side:
        // what he paid and what he gained.
        eventBus.Publish(new AnalyticsEvent(AnalyticsEventType.SEND, AnalyticsPayload.ConfigureEntityActionEvent(
            nameof(QuillfenFeatureName.special_greeting),
            "sent",
            sent.ReceiverXpReward.ToString(),
            sent.ReceiverCurrencyReward.GetValueOrDefault(Currencies.Soft).ToString(),
            type,
            new ContextVcTransaction
            {
                HardCurrencyOut = sent.Cost,
                SoftCurrencyIn = sent.SenderCurrencyReward.GetValueOrDefault(Currencies.Soft),
                XpIn = sent.SenderXpReward,
            })));
    }

    private async Task CountForGoals(string receiverId)
    {
        // Published before the profile is requested, so this goal counts even if the level cannot
        // be loaded.
        eventBus.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyGiveAutograph));
        var level = (await ProfileManager.Instance.GetProfileFromCacheOrService(receiverId, Session.CancellationToken))?.Level;
        // The checks overlap: a receiver of level 1 counts for all three goals, level 2 for the
        // first and the last, level 3 for the first only. An unknown level is null, which fails
        // both comparisons.
        if (level == 1)
            eventBus.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyGiveAutographLvlOne));
        if (level <= 2)
            eventBus.Publish(new DailyQuestClientProgressEvent(DailyQuestId.RandomDailyGiveAutographBelowLvlThree));
    }
}
