/*
 * Turns each activity bar event into a call on the shared ActivityBarController. Execute picks a
 * method by the event's type, and that method takes the profile id or the payload it needs from
 * the event. The handler keeps no state, and a subclass can override single reactions without
 * touching the dispatch. A clicked bubble leads to a further event, which opens a screen or stands
 * for a click on the player's item.
 */
using Zephra.Account;
using Zephra.Analytics;

namespace Zephra.Social;

/// <summary>Controls the activity bar. When the player clicks a bubble, opens the screen that belongs to the activity.</summary>
public class ActivityBarEventHandler : IEventHandler<ActivityBarEvent>
{
    private static ActivityBarController Bar => Controllers.Get<ActivityBarController>();

    public void Execute(ActivityBarEvent e)
    {
        // A type without a case here is ignored silently.
        switch (e.Type)
        {
            case ActivityBarEventType.CREATE_ACTIVITY_BAR:
                HandleCreateActivityBar(e);
                break;
            case ActivityBarEventType.DESTROY_ACTIVITY_BAR:
                HandleDestroyActivityBar(e);
                break;
            case ActivityBarEventType.ACTIVITY_BAR_READY:
                HandleActivityBarReady(e);
                break;
            case ActivityBarEventType.SHOW_ACTIVITY_BAR:
                HandleShowActivityBar(e);
                break;
            case ActivityBarEventType.HIDE_ACTIVITY_BAR:
                HandleHideActivityBar(e);
                break;
            case ActivityBarEventType.SHOW_FRIEND:
                HandleShowFriend(e);
                break;
            case ActivityBarEventType.HIDE_FRIEND:
                HandleHideFriend(e);
                break;
            case ActivityBarEventType.SHOW_ACTIVITY:
                HandleShowActivity(e);
                break;
            case ActivityBarEventType.CLEAR_SPECIFIC_ACTIVITY:
                HandleClearSpecificActivity(e);
                break;
            case ActivityBarEventType.ITEM_RENDERER_CLICKED:
                HandleItemRendererClicked(e);
                break;
            case ActivityBarEventType.BUBBLE_CLICKED:
                HandleBubbleClicked(e);
                break;
        }
    }

    protected virtual void HandleHideActivityBar(ActivityBarEvent e) => Bar.HideView();

    protected virtual void HandleShowActivityBar(ActivityBarEvent e) => Bar.ShowView();

    protected virtual void HandleCreateActivityBar(ActivityBarEvent e) => Bar.LoadActivityBar();

    protected virtual void HandleActivityBarReady(ActivityBarEvent e) => Bar.ViewReady();

    protected virtual void HandleDestroyActivityBar(ActivityBarEvent e) => Bar.CloseActivityBar();

    /// <summary>
    /// Events of this type must carry a profile id; the exclamation mark only quiets the compiler
    /// and checks nothing.
    /// </summary>
    protected virtual void HandleShowFriend(ActivityBarEvent e) => Bar.ShowFriend(e.ProfileId!);

    /// <summary>
    /// The cast throws for a payload that is no IActivityPayload, while null passes it and fails in
    /// the controller.
    /// </summary>
    protected virtual void HandleShowActivity(ActivityBarEvent e) => Bar.ShowActivity((IActivityPayload)e.Payload!);

    protected virtual void HandleClearSpecificActivity(ActivityBarEvent e)
    {
        var activity = (IActivityPayload)e.Payload!;
        // Only the id and type count, so a newer activity of the same type from this player is
        // cleared as well.
        Bar.ClearActivityByProfileIdAndType(activity.GetProfileId()!, activity.GetActivityType());
    }

    /// <summary>
    /// An approved friend's open invitation outlasts this, and is attached again when he comes back
    /// to the bar.
    /// </summary>
    protected virtual void HandleHideFriend(ActivityBarEvent e) => Bar.RemoveFriend(e.ProfileId!);

    protected virtual void HandleItemRendererClicked(ActivityBarEvent e) => Bar.OpenSubMenu(e.ProfileId!, inviteEnabled: true);

    protected virtual void HandleBubbleClicked(ActivityBarEvent e)
    {
        var activity = (IActivityPayload)e.Payload!;
        var friendId = activity.GetProfileId()!;
        switch (activity.GetActivityType())
        {
            case ActivityType.CHAT_MESSAGE_RECEIVED:
                EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.OPEN_MESSENGER_WITH_PROFILE_ID, friendId));
                // Clears by instance: if a second message arrived after the bubble was clicked, it
                // stays. A player who is no friend leaves the bar once nothing is left to show.
                Bar.ClearActivity(activity);
                break;
            case ActivityType.VIP_CELEBRATION_RECEIVED:
                EventBus.Instance.Publish(new ScreenEvent(
                    ScreenEventType.SHOW_VIP_SCREEN, new TrackedScreenPayload(QuillfenFeatureSenderConstants.ACTIVITY_BAR)));
                Bar.ClearActivity(activity);
                break;
            // Invitations, friend requests and types that the game defines end here. The click
            // opens the player's submenu, and the activity is not cleared, because it still awaits
            // an answer there.
            default:
                EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.ITEM_RENDERER_CLICKED, friendId));
                break;
        }
    }
}
