/*
 * Turns a click on the host's banner into the action for its type. For a daily quest, it records
 * the click and then publishes the event that opens the popup.
 */
using Vyx2.Analytics;

namespace Vyx2.Quests;

public sealed class HostNotificationClickedEventHandler : IEventHandler<HostNotificationClickedEvent>
{
    public void Execute(HostNotificationClickedEvent e)
    {
        switch (e.Type)
        {
            case HostNotificationDispatchType.None:
                break;
            case HostNotificationDispatchType.DailyQuest:
                QuillfenEntityActionHandler.CreateEvent("daily_goal", "click", "goal_completed_popup");
                EventBus.Instance.Publish(new OpenDailyQuestPopupEvent());
                break;
            default:
                // A new enum member needs its own case, or its click throws here.
                throw new ArgumentOutOfRangeException(nameof(e), e.Type, "A banner leads nowhere.");
        }
    }
}
