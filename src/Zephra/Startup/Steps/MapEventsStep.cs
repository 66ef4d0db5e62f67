namespace Zephra.Startup;

/// <summary>Lets the framework's handlers answer their events. A handler takes part from the moment when its class exists.</summary>
public sealed class MapEventsStep() : LoadableCollectionStep(nameof(MapEventsStep))
{
    /// <summary>One for each kind of event; a game may replace them.</summary>
    public static readonly IReadOnlyList<string> Handlers =
    [
        "AccountDeletedEventHandler", "DeleteAccountEventHandler", "DeleteAccountConfirmationEventHandler",
        "MyVipIsNotVipEventHandler", "MyVipOpenEventHandler", "OpenAccountDeletedEventHandler", "OpenDeleteAccountEventHandler",
        "OpenMoreAccountViewEventHandler", "OpenMyAccountViewEventHandler", "ShowMyAccountEventHandler", "UnsubscribeEventHandler",

        "ActivityBarEventHandler", "AnalyticsEventHandler", "AppEventHandler", "AvatarEventHandler", "BasketEventHandler",
        "ChatFeedEventHandler", "ComingOfAgeEventHandler", "CountryEventHandler", "ExperienceEventHandler",
        "GameStateEventHandler", "GenericErrorPopupEventHandler", "GiftsEventHandler", "InputEventHandler",
        "LocalizationEventHandler", "LockedProfileEventHandler", "LoginEventHandler", "LogoutEventHandler",
        "MembershipEventHandler", "MessengerEventHandler", "ModerationEventHandler", "OverlayEventHandler", "PaymentEventHandler",
        "PreloaderEventHandler", "PresenceEventHandler", "ProfileEventHandler", "PushNotificationEventHandler",
        "RegistrationEventHandler", "RelationshipEventHandler", "ReportCommentEventHandler", "ReportContentEventHandler",
        "ReportProfileEventHandler", "ReportCommentFeedbackEventHandler", "ReportContentFeedbackEventHandler",
        "ReportProfileFeedbackEventHandler", "RewardEventHandler", "RoomEventHandler", "SceneEventHandler", "ScreenEventHandler",
        "SessionEventHandler", "ShowGameOptionsEventHandler", "UgcBrowserReactionEventHandler", "UIEventHandler",
        "URLEventHandler", "TransformIsReadyEventHandler",

        "ActiveSubscriberFromVipPackageOpenEventHandler", "FundingSettledEventHandler", "PaymentProcessingOpenInfoEventHandler",
        "RecurringUpgradeOpenEventHandler", "PaymentExistingPurchasePendingPopupOpenEventHandler",
        "PaymentDeclinedPopupOpenEventHandler", "PaymentPurchasingUnavailablePopupOpenEventHandler",
        "PaymentSignatureInvalidPopupOpenEventHandler", "PaymentUnknownMobileErrorPopupOpenEventHandler",
        "PaymentCantClaimPopupOpenEventHandler", "PaymentProfileCantBuyProductPopupOpenEventHandler",
        "PaymentRetryLaterPopupOpenEventHandler",

        "ChangeEmailSuccessEventHandler", "RegisterEmailSuccessEventHandler", "ShowChangeEmailEventHandler",
        "ShowRegisterEmailEventHandler",

        "CloseColorPickerViewEventHandler", "OpenColorPickerViewEventHandler",

        "FilteredWordsTooltipReadMoreEventHandler", "FilteredWordsTooltipOpenEventHandler", "GameProgressEventHandler",

        "FriendsBrowserOpenEventHandler", "SendGreetingSucceededEventHandler",

        "LoginCalendarOpenEventHandler", "LoginCalendarTrackClaimEventHandler", "LoginCalendarOpenGoalPreviewEventHandler",
        "LoginCalendarOpenUnClaimablePreviewEventHandler", "LoginCalendarUserNotRegisteredEventHandler",
        "LoginCalendarBoughtDaysEventHandler",

        "CreateNewUgcEventHandler", "UgcBrowserOpenEventHandler", "UgcViewerOpenEventHandler",

        "OpenLoginPresenterEventHandler",

        "OpenLoginPresenterFromResetPasswordEventHandler",

        "OpenSimpleInfoPopupEventHandler", "PurchaseDeferredNotificationEventHandler", "NotEnoughHardCurrencyEventHandler",
        "NotEnoughSoftCurrencyEventHandler", "NotEnoughUnknownCurrencyEventHandler", "BalanceChangedEventHandler",

        "PurchaseSucceededEventHandler", "PurchaseFailedEventHandler",

        "ResetPasswordFailureEventHandler", "ResetPasswordSuccessEventHandler", "ShowResetPasswordEventHandler",

        "ShowDefaultLockedPopupEventHandler", "ShowFirstWarningPopupEventHandler", "ShowHelplinePopupEventHandler",
        "ShowLockedForMinutesPopupEventHandler", "ShowMuteForMinutesPopupEventHandler", "ShowSanctionPopupEventHandler",
        "ShowSoftLockedPopupEventHandler",

        "ViewLoadedEventHandler",

        "VipAlreadyFromVipPackageOpenEventHandler", "VipAlreadyOpenEventHandler",
    ];

    protected override Task RunInternal(CancellationToken token)
    {
        FeatureTypes.Subscribe(ServiceLocator.GetInstance<IEventBus>(), Handlers);
        return Task.CompletedTask;
    }
}
