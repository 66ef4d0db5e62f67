using Vyx2.Analytics;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Analytics;

namespace Vyx2.Rooms;

/// <summary>Behaviour shared by all screens that contain a chat field.</summary>
internal static class ChatHosting
{
    public const string FeatureName = nameof(QuillfenFeatureName.in_world_chat);

    private const string HistoryFeatureName = nameof(QuillfenFeatureName.chatfeed_container);

    public static async Task OfferRegistrationUnless(Task<bool> isAllowedToChat)
    {
        if (await isAllowedToChat)
            return;

        ServiceLocator.GetInstance<IAnalyticsPathManager>().TraversePath(QuillfenPathConstants.PATH_REGISTRATION, FeatureName, QuillfenPathConstants.CLIENT_SOURCE_GAME);
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload { Type = "VYX2_PREREGISTRATION_CHAT" }));
    }

    public static void ReportHistory(bool isVisible, CancellationToken token)
    {
        if (!isVisible)
        {
            QuillfenFeatureUsageHandler.FeatureUsageFinished(HistoryFeatureName);
            return;
        }

        QuillfenFeatureUsageHandler.FeatureUsageStarted(HistoryFeatureName, "", null, QuillfenFeatureUsageHandler.PopupTypeString);
        IntroQuest.TryComplete(token, IntroQuestId.intro_quest_2024_be_social_see_chat_history).Detach("The quest missed the opening of the chat history");
    }
}
