using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>
/// Adds the game's handlers to those of the framework, and replaces some. A handler takes part from the moment when its
/// class exists.
/// </summary>
public sealed class VYX2MapEventsStep(IBootstrapStep originalStep) : BootstrapStepBase(originalStep.Name)
{
    /// <summary>Two of them answer a love for a creation, in this order.</summary>
    public static readonly IReadOnlyList<string> Handlers =
    [
        "AvatarCreatorEventHandler", "CollectsEventHandler", "Vyx2ScreenEventHandler", "Vyx2UserEventHandler",
        "PerformCarriableActionEventHandler", "ProfileAttributesEventHandler", "RoomLoadingStatusEventHandler",
        "UIEventHandlerVyx2", "AppReviewEventHandler", "UGCPreviewEventHandler", "RegisterEmailEventHandlerOverride",
        "PurchaseScreenEventHandler", "PurchaseSuccessEventHandler", "CloseVipScreenEventHandler",
        "LogOutUserWhenSomethingGoesWrongEventHandler", "UgcBrowserCategoryChangeEventHandler", "UgcBrowserClosedEventHandler",
        "AvatarSnapshotClickedEventHandler", "CompetitionUGCEventHandler", "UGCBrowserEventHandler", "LoveItEventHandler",
        "VIPGatingEventHandler", "BuyVipGatingEventHandler", "ClaimGreetingEffectEventHandler", "CollectRewardClaimedEventHandler",
        "ShowGreetingEffectEventHandler", "OpenSpecialGreetingsEventHandler", "OpenRewardCenterViewEventHandler",
        "OpenGreetingUpsellEventHandler", "GoToLastChatroomEventHandler", "OpenFeatureEventHandler",
        "ClickCategoryRendererEventHandler", "OpenStarGulfViewHandler", "OpenGiftVipPurchaseScreenEventHandler",
        "SupportEventHandlerOverride", "UILoadedEventHandler", "ItemListRendererClickedEventHandler",
        "ConversationEventEventHandler", "TriggerQuestCompleteEventHandler", "OpenDailyQuestPopupEventHandler",
        "DailyQuestClientProgressEventHandler", "DailyQuestBackendProgressedEventHandler", "DailyQuestClaimEventHandler",
        "HostNotificationClickedEventHandler", "DailyQuestUGCReactionEventHandler", "OpenQuestRecipeViewEventHandler",
        "OpenQuestSliderCounterEventHandler", "SeasonalEventTriggersEventHandler", "OpenSeasonalProgressViewEventHandler",
        "OpenSeasonalHighScoreEventHandler",
    ];

    /// <summary>What goes, and what answers its event from then on.</summary>
    public static readonly IReadOnlyList<(string Replaced, string Replacement)> Overrides =
    [
        ("AppEventHandler", "AppEventHandlerOverride"),
        ("BasketEventHandler", "BasketEventHandlerOverride"),
        ("GiftsEventHandler", "GiftsEventHandlerOverride"),
        ("LoginEventHandler", "LoginEventHandlerOverride"),
        ("LogoutEventHandler", "LogoutEventHandlerOverride"),
        ("MessengerEventHandler", "MessengerEventHandlerOverride"),
        ("ModerationEventHandler", "ModerationEventHandlerOverride"),
        ("PaymentEventHandler", "PaymentEventHandlerOverride"),
        ("ProfileEventHandler", "ProfileEventHandlerOverride"),
        ("RelationshipEventHandler", "RelationshipEventHandlerOverride"),
        ("ScreenEventHandler", "ScreenEventHandlerOverride"),
        ("ChatFeedEventHandler", "ChatFeedEventHandlerOverride"),
        ("RegistrationEventHandler", "RegistrationEventHandlerOverride"),
        ("RewardEventHandler", "RewardEventHandlerOverride"),
        ("ActivityBarEventHandler", "ActivityBarEventHandlerOverride"),
        ("LockedProfileEventHandler", "LockedProfileEventHandlerOverride"),
        ("RoomEventHandler", "RoomEventHandlerOverride"),
        ("LoginCalendarOpenEventHandler", "LoginCalendarOpenEventHandlerOverride"),
        ("LoginCalendarOpenGoalPreviewEventHandler", "LoginCalendarOpenGoalPreviewEventHandlerOverride"),
        ("LoginCalendarOpenUnClaimablePreviewEventHandler", "LoginCalendarOpenUnclaimablePreviewEventHandlerOverride"),
        ("LoginCalendarUserNotRegisteredEventHandler", "LoginCalendarUserNotRegisteredEventHandlerOverride"),
        ("UgcViewerOpenEventHandler", "UgcViewerOpenEventHandlerOverride"),
        ("CreateNewUgcEventHandler", "CreateNewUgcEventHandlerOverride"),
        ("UgcBrowserOpenEventHandler", "UgcBrowserOpenEventHandlerOverride"),
        ("GameProgressEventHandler", "GameProgressEventHandlerOverride"),
        ("ViewLoadedEventHandler", "ViewLoadedEventHandlerOverride"),
        ("ShowGameOptionsEventHandler", "ShowGameOptionsEventHandlerOverride"),
        ("MyVipIsNotVipEventHandler", "MyVipIsNotVipEventHandlerOverride"),
        ("SendGreetingSucceededEventHandler", "SendGreetingSucceededEventHandlerOverride"),
        ("NotEnoughHardCurrencyEventHandler", "NotEnoughHardCurrencyEventHandlerOverride"),
        ("NotEnoughSoftCurrencyEventHandler", "NotEnoughSoftCurrencyEventHandlerOverride"),
        ("NotEnoughUnknownCurrencyEventHandler", "NotEnoughUnknownCurrencyEventHandlerOverride"),
        ("BalanceChangedEventHandler", "BalanceChangedEventHandlerOverride"),
        ("LoginCalendarBoughtDaysEventHandler", "LoginCalendarBoughtDaysEventHandlerOverride"),
        ("OpenColorPickerViewEventHandler", "OpenColorPickerViewEventHandlerOverride"),
        ("FriendsBrowserOpenEventHandler", "FriendsBrowserOpenEventHandlerOverride"),
        ("PurchaseSuccessEventHandler", "PurchaseSuccessEventHandlerOverride"),
        ("TransformIsReadyEventHandler", "TransformIsReadyEventHandlerOverride"),
    ];

    protected override async Task RunInternal(CancellationToken token)
    {
        await originalStep.RunStep(token);
        var bus = ServiceLocator.GetInstance<IEventBus>();
        FeatureTypes.Subscribe(bus, Handlers);
        foreach (var (replaced, replacement) in Overrides)
        {
            if (FeatureTypes.Find(replacement) is not { } type)
                continue;

            if (FeatureTypes.Find(replaced) is { } former)
                bus.Unsubscribe(former);
            bus.Subscribe(type);
        }
    }
}
