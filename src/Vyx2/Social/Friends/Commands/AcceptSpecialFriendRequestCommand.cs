using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Where all slots are taken, the player first chooses whom he gives up.</summary>
public sealed class AcceptSpecialFriendRequestCommand(IProfile target, string label) : SpecialFriendRequestCommand(target, label, SpecialRelationRequest.RequestIn)
{
    protected override async Task<bool> Prepare(CancellationToken ct) =>
        await FriendLabelInfo.HasSlots(Label, ct) || await FriendLabelInfo.Replace(Label, (Profile)Target, ct);

    protected override async Task Handle(LabelRequest request, CancellationToken ct)
    {
        await Relationships.AcceptSpecialFriendRequest(Target.Id!, Label, request.Id, ct);
        ClearActivityBar();
    }

    private void ClearActivityBar()
    {
        var activityType = Label switch
        {
            FriendLabels.BestFriends => ProfileInitializationSetup.BestFriendRequestActivityType,
            FriendLabels.SweetHearts => ProfileInitializationSetup.SweetHeartRequestActivityType,
            _ => null,
        };
        if (activityType is not null)
            EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.CLEAR_SPECIFIC_ACTIVITY, new ActivityBarPayload(activityType, Target.Id, null)));
    }
}
