/*
 * Wires the event bus for the game. VYX2Loader puts this step in the place of the framework's
 * MapEventsStep, which it receives as originalStep and whose name it keeps. When it runs, it first
 * lets the original subscribe its handlers, then adds those in Handlers, and last goes through
 * Overrides, taking out each framework handler and putting in its replacement. The two public
 * lists are fixed data, and the work is all done in RunInternal. To react to a further event, add
 * a type to Handlers; to change what the framework does, add a pair to Overrides.
 */
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.MiniGames;
using Vyx2.Quests;
using Vyx2.Quests.Seasons;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.Social;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Hud;
using Zephra.Rewards;
using Zephra.Rooms;
using Zephra.Shops;
using Zephra.Social;
using Zephra.Startup;
using Zephra.UI;

namespace Vyx2.Startup;

/// <summary>Registers the game's event handlers in addition to those of the framework, and replaces some of the latter.</summary>
public sealed class VYX2MapEventsStep(IBootstrapStep originalStep) : BootstrapStepBase(originalStep.Name)
{
    /// <summary>The handlers that are added. If several handle the same event, they run in this order.</summary>
    public static readonly IReadOnlyList<Type> Handlers =
    [
        typeof(AppReviewEventHandler),
        typeof(AvatarCreatorEventHandler),
        typeof(AvatarSnapshotClickedEventHandler),
        typeof(ClickCategoryRendererEventHandler),
        typeof(CollectsEventHandler),
        typeof(CollectRewardClaimedEventHandler),
        typeof(OpenRewardCenterViewEventHandler),
        typeof(Vyx2ScreenEventHandler),
        typeof(Vyx2UserEventHandler),
        typeof(WearArrivedThings),
        typeof(PerformCarriableActionEventHandler),
        typeof(ProfileAttributesEventHandler),
        typeof(RoomLoadingStatusEventHandler),
        typeof(ServicesSilentEventHandler),
        typeof(DiskFullEventHandler),
        typeof(UIEventHandlerVyx2),
        typeof(UGCPreviewEventHandler),
        typeof(UgcBrowserCategoryChangeEventHandler),
        typeof(UgcBrowserClosedEventHandler),
        typeof(RegisterEmailEventHandlerOverride),
        typeof(PurchaseSuccessEventHandler),
        typeof(LogOutUserWhenSomethingGoesWrongEventHandler),
        typeof(LoveItEventHandler),
        typeof(VIPGatingEventHandler),
        typeof(BuyVipGatingEventHandler),
        typeof(OpenFeatureEventHandler),
        typeof(PurchaseScreenEventHandler),
        typeof(CloseVipScreenEventHandler),
        typeof(OpenGiftVipPurchaseScreenEventHandler),
        typeof(OpenSpecialGreetingsEventHandler),
        typeof(OpenGreetingUpsellEventHandler),
        typeof(ShowGreetingEffectEventHandler),
        typeof(ClaimGreetingEffectEventHandler),
        typeof(SupportEventHandlerOverride),
        typeof(UILoadedEventHandler),
        typeof(StandingEventHandler),
        typeof(ItemListRendererClickedEventHandler),
        typeof(HostNotificationClickedEventHandler),
        typeof(DailyQuestClientProgressEventHandler),
        typeof(DailyQuestClaimEventHandler),
        typeof(DailyQuestBackendProgressedEventHandler),
        typeof(DailyQuestUGCReactionEventHandler),
        typeof(OpenDailyQuestPopupEventHandler),
        typeof(OpenQuestSliderCounterEventHandler),
        typeof(OpenQuestRecipeViewEventHandler),
        typeof(ConversationEventEventHandler),
        typeof(TriggerQuestCompleteEventHandler),
        typeof(GoToLastChatroomEventHandler),
        typeof(CompetitionUGCEventHandler),
        typeof(SeasonalEventTriggersEventHandler),
        typeof(UGCBrowserEventHandler),
        typeof(OpenSeasonalProgressViewEventHandler),
        typeof(OpenSeasonalHighScoreEventHandler),
        typeof(OpenStarGulfViewHandler),
    ];

    /// <summary>Handlers of the framework, each with the one that replaces it.</summary>
    public static readonly IReadOnlyList<(Type Replaced, Type Replacement)> Overrides =
    [
        (typeof(AppEventHandler), typeof(AppEventHandlerOverride)),
        (typeof(BasketEventHandler), typeof(BasketEventHandlerOverride)),
        (typeof(GiftsEventHandler), typeof(GiftsEventHandlerOverride)),
        (typeof(OpenColorPickerViewEventHandler), typeof(OpenColorPickerViewEventHandlerOverride)),
        (typeof(LoginEventHandler), typeof(LoginEventHandlerOverride)),
        (typeof(LoginCalendarOpenEventHandler), typeof(LoginCalendarOpenEventHandlerOverride)),
        (typeof(LoginCalendarOpenGoalPreviewEventHandler), typeof(LoginCalendarOpenGoalPreviewEventHandlerOverride)),
        (typeof(LoginCalendarOpenUnClaimablePreviewEventHandler), typeof(LoginCalendarOpenUnclaimablePreviewEventHandlerOverride)),
        (typeof(LoginCalendarUserNotRegisteredEventHandler), typeof(LoginCalendarUserNotRegisteredEventHandlerOverride)),
        (typeof(LoginCalendarBoughtDaysEventHandler), typeof(LoginCalendarBoughtDaysEventHandlerOverride)),
        (typeof(LogoutEventHandler), typeof(LogoutEventHandlerOverride)),
        (typeof(MembershipEventHandler), typeof(MembershipEventHandlerOverride)),
        (typeof(MessengerEventHandler), typeof(MessengerEventHandlerOverride)),
        (typeof(ModerationEventHandler), typeof(ModerationEventHandlerOverride)),
        (typeof(MyVipIsNotVipEventHandler), typeof(MyVipIsNotVipEventHandlerOverride)),
        (typeof(PaymentEventHandler), typeof(PaymentEventHandlerOverride)),
        (typeof(ProfileEventHandler), typeof(ProfileEventHandlerOverride)),
        (typeof(RelationshipEventHandler), typeof(RelationshipEventHandlerOverride)),
        (typeof(ScreenEventHandler), typeof(ScreenEventHandlerOverride)),
        (typeof(ChatFeedEventHandler), typeof(ChatFeedEventHandlerOverride)),
        (typeof(RegistrationEventHandler), typeof(RegistrationEventHandlerOverride)),
        (typeof(RewardEventHandler), typeof(RewardEventHandlerOverride)),
        (typeof(ActivityBarEventHandler), typeof(ActivityBarEventHandlerOverride)),
        (typeof(SendGreetingSucceededEventHandler), typeof(SendGreetingSucceededEventHandlerOverride)),
        (typeof(LockedProfileEventHandler), typeof(LockedProfileEventHandlerOverride)),
        (typeof(RoomEventHandler), typeof(RoomEventHandlerOverride)),
        (typeof(GameProgressEventHandler), typeof(GameProgressEventHandlerOverride)),
        (typeof(ViewLoadedEventHandler), typeof(ViewLoadedEventHandlerOverride)),
        (typeof(ShowGameOptionsEventHandler), typeof(ShowGameOptionsEventHandlerOverride)),
        (typeof(NotEnoughHardCurrencyEventHandler), typeof(NotEnoughHardCurrencyEventHandlerOverride)),
        (typeof(NotEnoughSoftCurrencyEventHandler), typeof(NotEnoughSoftCurrencyEventHandlerOverride)),
        (typeof(NotEnoughUnknownCurrencyEventHandler), typeof(NotEnoughUnknownCurrencyEventHandlerOverride)),
        (typeof(BalanceChangedEventHandler), typeof(BalanceChangedEventHandlerOverride)),
        (typeof(FriendsBrowserOpenEventHandler), typeof(FriendsBrowserOpenEventHandlerOverride)),
        (typeof(PurchaseSuccessEventHandler), typeof(PurchaseSuccessEventHandlerOverride)),
        (typeof(CreateNewUgcEventHandler), typeof(CreateNewUgcEventHandlerOverride)),
        (typeof(UgcBrowserOpenEventHandler), typeof(UgcBrowserOpenEventHandlerOverride)),
        (typeof(UgcViewerOpenEventHandler), typeof(UgcViewerOpenEventHandlerOverride)),
        (typeof(TransformIsReadyEventHandler), typeof(TransformIsReadyEventHandlerOverride)),
    ];

    /// <summary>
    /// Only the wait for the original step is asynchronous. Everything after it runs in one go,
    /// without another await, so code on the same thread does not see the bus with a handler taken
    /// out and its replacement still missing.
    /// </summary>
    protected override async Task RunInternal(CancellationToken token)
    {
        // Has to come first: the handlers to be replaced must be subscribed before they can be
        // taken out. If the overrides ran earlier, the original step would subscribe its handlers
        // afterwards, and both the old and the new one would answer the same event. If the
        // original step throws, nothing below runs and this step fails with it.
        await originalStep.RunStep(token);
        // Looked up only now rather than in the constructor, since the step is created while the
        // start is still being put together and the services may not exist yet.
        var bus = ServiceLocator.GetInstance<IEventBus>();
        // Subscribes by type, not by object, so this step creates no handler itself. The handlers
        // are added to those of the framework and take nothing away; one that should act instead
        // of a framework handler belongs in Overrides.
        foreach (var handler in Handlers)
            bus.Subscribe(handler);
        // Runs after the loop above, and that order counts for a type that stands in both lists.
        // PurchaseSuccessEventHandler is one: the first loop subscribes it, then this loop takes
        // it out and subscribes PurchaseSuccessEventHandlerOverride. With the loops swapped, it
        // would be subscribed again after its removal and act beside its replacement.
        foreach (var (replaced, replacement) in Overrides)
        {
            // Both calls belong together. Without the first, the old and the new handler would
            // both react; without the second, nobody would do the work of the old one. The
            // replacement does not inherit the old place in the order: it is subscribed after the
            // types in Handlers, so do not count on it to run before one of them.
            bus.Unsubscribe(replaced);
            bus.Subscribe(replacement);
        }
    }
}
