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

    /// <summary>For a click on the field of somebody who may not write.</summary>
    public static void OfferWayOut() => AccountGate.Offer(Wish.Chat, FeatureName);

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
