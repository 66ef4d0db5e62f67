using Vyx2.Rooms;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Shows the player who wants to be his best friend or sweetheart.</summary>
public static class ProfileInitializationSetup
{
    public const string BestFriendRequestActivityType = "BestFriendRequestActivityType";
    public const string SweetHeartRequestActivityType = "SweetHeartRequestActivityType";
    public const string BESTFRIEND_ICON_STYLE = "b28302ee-f764-4c4f-baf4-097f2cbdf830";
    public const string SWEETHEART_ICON_STYLE = "86aabbe8-2d76-4566-8512-2cf222905d37";

    public static void Initialize()
    {
        DataModels.Instance.Add(new ChatRoomPickups());
        Presence.Register<LabelRequestCreatedPayload>(OnRequested);
        Presence.Register<LabelRequestDeletedPayload>(OnWithdrawn);
        ActivityBubbleFactory.RegisterIcons(BestFriendRequestActivityType, BESTFRIEND_ICON_STYLE);
        ActivityBubbleFactory.RegisterIcons(SweetHeartRequestActivityType, SWEETHEART_ICON_STYLE);
    }

    private static void OnRequested(LabelRequestCreatedPayload request) => Publish(ActivityBarEventType.SHOW_ACTIVITY, request);

    private static void OnWithdrawn(LabelRequestDeletedPayload request) => Publish(
        ActivityBarEventType.CLEAR_SPECIFIC_ACTIVITY,
        new LabelRequestCreatedPayload { ProfileId = request.FromProfile, LabelResourceIdentifier = request.LabelResourceIdentifier });

    private static void Publish(ActivityBarEventType type, LabelRequestCreatedPayload request)
    {
        var payload = request.LabelResourceIdentifier switch
        {
            "bestFriends" => new ActivityBarLabelRequestedPayload(BestFriendRequestActivityType, request, BESTFRIEND_ICON_STYLE),
            "sweetHearts" => new ActivityBarLabelRequestedPayload(SweetHeartRequestActivityType, request, SWEETHEART_ICON_STYLE),
            _ => null,
        };
        if (payload is not null)
            EventBus.Instance.Publish(new ActivityBarEvent(type, payload));
    }
}
