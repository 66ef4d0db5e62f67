/*
 * Keeps the list of event handler types and subscribes each of them to the event bus. Handlers
 * serves two ways of starting: this step subscribes the whole list through the IEventBus of
 * ServiceLocator, while ProcessEventMapping uses it with EventBus.Instance, leaves out the types
 * in its NotHere and appends SupportEventHandler. A type added here therefore takes effect in
 * both, unless it is also put into NotHere. The list holds types, not objects, so reading it
 * creates no handler. PreloaderEventHandler is among them, so this has to run before a FINISHED
 * PreloaderEvent can lead to a sign-in.
 */
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Assets;
using Zephra.Avatars;
using Zephra.Creations;
using Zephra.Hud;
using Zephra.Rewards;
using Zephra.Rooms;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Startup;

/// <summary>Registers the framework's event handlers.</summary>
public sealed class MapEventsStep() : LoadableCollectionStep(nameof(MapEventsStep))
{
    /// <summary>One handler for each kind of event. A game may replace them by its own.</summary>
    public static readonly IReadOnlyList<Type> Handlers =
    [
        typeof(ActivityBarEventHandler),
        typeof(AnalyticsEventHandler),
        typeof(AppEventHandler),
        typeof(AvatarEventHandler),
        typeof(BasketEventHandler),
        typeof(ChatFeedEventHandler),
        typeof(CloseColorPickerViewEventHandler),
        typeof(ComingOfAgeEventHandler),
        typeof(CountryEventHandler),
        typeof(ExperienceEventHandler),
        typeof(GameStateEventHandler),
        typeof(GenericErrorPopupEventHandler),
        typeof(GiftsEventHandler),
        typeof(InputEventHandler),
        typeof(LocalizationEventHandler),
        typeof(LockedProfileEventHandler),
        typeof(LoginCalendarOpenEventHandler),
        typeof(LoginCalendarTrackClaimEventHandler),
        typeof(LoginCalendarOpenGoalPreviewEventHandler),
        typeof(LoginCalendarOpenUnClaimablePreviewEventHandler),
        typeof(LoginCalendarUserNotRegisteredEventHandler),
        typeof(LoginCalendarBoughtDaysEventHandler),
        typeof(LoginEventHandler),
        typeof(LogoutEventHandler),
        typeof(MembershipEventHandler),
        typeof(MessengerEventHandler),
        typeof(ModerationEventHandler),
        typeof(OpenColorPickerViewEventHandler),
        typeof(OpenLoginPresenterEventHandler),
        typeof(OpenLoginPresenterFromResetPasswordEventHandler),
        typeof(OverlayEventHandler),
        typeof(PaymentEventHandler),
        typeof(PreloaderEventHandler),
        typeof(PresenceEventHandler),
        typeof(ProfileEventHandler),
        typeof(PushNotificationEventHandler),
        typeof(RegistrationEventHandler),
        typeof(RelationshipEventHandler),
        typeof(ReportCommentEventHandler),
        typeof(ReportContentEventHandler),
        typeof(ReportProfileEventHandler),
        typeof(ReportCommentFeedbackEventHandler),
        typeof(ReportContentFeedbackEventHandler),
        typeof(ReportProfileFeedbackEventHandler),
        typeof(RewardEventHandler),
        typeof(RoomEventHandler),
        typeof(SceneEventHandler),
        typeof(ScreenEventHandler),
        typeof(SessionEventHandler),
        typeof(ShowGameOptionsEventHandler),
        typeof(CreateNewUgcEventHandler),
        typeof(UgcBrowserOpenEventHandler),
        typeof(UgcBrowserReactionEventHandler),
        typeof(UgcViewerOpenEventHandler),
        typeof(UIEventHandler),
        typeof(URLEventHandler),
        typeof(TransformIsReadyEventHandler),

        typeof(ShowMyAccountEventHandler),
        typeof(OpenMyAccountViewEventHandler),
        typeof(OpenMoreAccountViewEventHandler),
        typeof(MyVipOpenEventHandler),
        typeof(MyVipIsNotVipEventHandler),
        typeof(UnsubscribeEventHandler),

        typeof(OpenDeleteAccountEventHandler),
        typeof(DeleteAccountConfirmationEventHandler),
        typeof(DeleteAccountEventHandler),
        typeof(AccountDeletedEventHandler),
        typeof(GuestLockedOutEventHandler),
        typeof(OpenAccountDeletedEventHandler),

        typeof(ShowResetPasswordEventHandler),
        typeof(ResetPasswordSuccessEventHandler),
        typeof(ResetPasswordFailureEventHandler),
        typeof(ShowRegisterEmailEventHandler),
        typeof(RegisterEmailSuccessEventHandler),
        typeof(ShowChangeEmailEventHandler),
        typeof(ChangeEmailSuccessEventHandler),

        typeof(ShowDefaultLockedPopupEventHandler),
        typeof(ShowFirstWarningPopupEventHandler),
        typeof(ShowHelplinePopupEventHandler),
        typeof(ShowLockedForMinutesPopupEventHandler),
        typeof(ShowMuteForMinutesPopupEventHandler),
        typeof(ShowSanctionPopupEventHandler),
        typeof(ShowSoftLockedPopupEventHandler),

        typeof(FilteredWordsTooltipReadMoreEventHandler),
        typeof(FilteredWordsTooltipOpenEventHandler),

        typeof(FriendsBrowserOpenEventHandler),
        typeof(SendGreetingSucceededEventHandler),

        typeof(OpenSimpleInfoPopupEventHandler),
        typeof(ActiveSubscriberFromVipPackageOpenEventHandler),
        typeof(FundingSettledEventHandler),
        typeof(PaymentProcessingOpenInfoEventHandler),
        typeof(PurchaseSucceededEventHandler),
        typeof(PurchaseFailedEventHandler),
        typeof(RecurringUpgradeOpenEventHandler),
        typeof(VipAlreadyFromVipPackageOpenEventHandler),
        typeof(VipAlreadyOpenEventHandler),
        typeof(PaymentCantClaimPopupOpenEventHandler),
        typeof(PaymentProfileCantBuyProductPopupOpenEventHandler),
        typeof(PaymentRetryLaterPopupOpenEventHandler),
        typeof(PaymentExistingPurchasePendingPopupOpenEventHandler),
        typeof(PaymentDeclinedPopupOpenEventHandler),
        typeof(PaymentPurchasingUnavailablePopupOpenEventHandler),
        typeof(PaymentSignatureInvalidPopupOpenEventHandler),
        typeof(PaymentUnknownMobileErrorPopupOpenEventHandler),
        typeof(PurchaseDeferredNotificationEventHandler),
        typeof(NotEnoughHardCurrencyEventHandler),
        typeof(NotEnoughSoftCurrencyEventHandler),
        typeof(NotEnoughUnknownCurrencyEventHandler),
        typeof(BalanceChangedEventHandler),

        typeof(GameProgressEventHandler),
        typeof(ViewLoadedEventHandler),
    ];

    /// <summary>
    /// Runs through without an await: the subscriptions are complete when the method returns, and
    /// the returned task is already finished. Unlike SetupDataModelsStep, it appends nothing to the
    /// collection and does not call the base method, so the loop below is its whole work. The token
    /// is not looked at, so a cancellation does not leave the list half subscribed. An exception
    /// from the locator or the bus leaves the method directly rather than through the returned
    /// task, and nothing here takes back the subscriptions made before it.
    /// </summary>
    protected override Task RunInternal(CancellationToken token)
    {
        // Fetched once for the loop, so each type goes to the same bus. ServiceLocator must be
        // able to supply an IEventBus by the time this step runs.
        var bus = ServiceLocator.GetInstance<IEventBus>();
        // Subscribes in the order of the list, from ActivityBarEventHandler to
        // ViewLoadedEventHandler. Nothing here filters out a repeated type: if one stood in the
        // list twice, Subscribe would be called twice for it, whereas ProcessEventMapping would
        // call it once, because Except gives distinct items. So keep each type in the list just
        // once.
        foreach (var handler in Handlers)
            bus.Subscribe(handler);
        return Task.CompletedTask;
    }
}
