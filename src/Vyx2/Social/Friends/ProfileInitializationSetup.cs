/*
 * Connects the news about friendships to the code that shows it. Initialize registers the
 * handlers. OnRequested then publishes an event that shows a card in the activity bar, and
 * ClearAnswered publishes one that removes it. Both use ActivityOf to turn a label into the
 * activity type and icon, so that a card is cleared under the same type it was shown with.
 */
using Vyx2.Rooms;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Shows requests for special friendships, that is, to be the player's best friend or sweetheart, in the activity bar.</summary>
public static class ProfileInitializationSetup
{
    public const string BestFriendRequestActivityType = "BestFriendRequestActivityType";
    public const string SweetHeartRequestActivityType = "SweetHeartRequestActivityType";
    public const string BESTFRIEND_ICON_STYLE = "b28302ee-f764-4c4f-baf4-097f2cbdf830";
    public const string SWEETHEART_ICON_STYLE = "86aabbe8-2d76-4566-8512-2cf222905d37";

    /// <summary>
    /// Call this once, when the relationship manager exists. Nothing here unsubscribes, so a second
    /// call would make ClearAnswered run twice for each change.
    /// </summary>
    public static void Initialize()
    {
        DataModels.Instance.Add(new ChatRoomPickups());
        Presence.Register<LabelRequestCreatedPayload>(OnRequested);
        // A request can end by being accepted or by being taken back, so both events lead to the
        // same check.
        Managers.RelationshipManager.OnSpecialRelationshipAdded += ClearAnswered;
        Managers.RelationshipManager.OnSpecialRelationshipRemoved += ClearAnswered;
        // The registered delegate keeps this one FriendParty alive, and with it the unread news it
        // holds between payloads.
        Presence.Register<WishGrantedPayload>(new FriendParty().Celebrate);
        Presence.Register<HiddenCreationsNews>(static news => news.Tell());
        Presence.RegisterActivityBar(BestFriendRequestActivityType, typeof(OnFriendLabelRequest), BESTFRIEND_ICON_STYLE);
        Presence.RegisterActivityBar(SweetHeartRequestActivityType, typeof(OnFriendLabelRequest), SWEETHEART_ICON_STYLE);
    }

    private static void OnRequested(LabelRequestCreatedPayload request)
    {
        // ActivityOf returns null for an unknown label. Null does not match the pattern, so such a
        // request shows no card.
        if (ActivityOf(request.LabelResourceIdentifier) is var (type, icon))
        {
            EventBus.Instance.Publish(new ActivityBarEvent(
                ActivityBarEventType.SHOW_ACTIVITY, new ActivityBarLabelRequestedPayload(type, request, icon) { IsSilent = request.IsRepeated }));
        }
    }

    /// <summary>Removes the cards of requests that have been answered or cancelled.</summary>
    private static void ClearAnswered(string friendId)
    {
        // The event names the friend but not the label, so both are checked. If the friend still
        // asks to be a sweetheart but no longer a best friend, only the best-friend card is
        // cleared.
        foreach (var label in (string[])[FriendLabels.BestFriends, FriendLabels.SweetHearts])
        {
            if (ActivityOf(label) is var (type, icon) && !Managers.RelationshipManager.IsAskedFor(label, friendId))
                EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.CLEAR_SPECIFIC_ACTIVITY, new ActivityBarLabelDeletedPayload(type, friendId, icon)));
        }
    }

    private static (string Type, string IconStyle)? ActivityOf(string? label) => label switch
    {
        FriendLabels.BestFriends => (BestFriendRequestActivityType, BESTFRIEND_ICON_STYLE),
        FriendLabels.SweetHearts => (SweetHeartRequestActivityType, SWEETHEART_ICON_STYLE),
        _ => null,
    };
}
