using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Accepts a request to be best friends or sweethearts. If all places are taken, the player must first free one.</summary>
public sealed class AcceptSpecialFriendRequestCommand(IProfile target, string label) : SpecialFriendRequestCommand(target, label, SpecialRelationRequest.RequestIn)
{
    protected override Task<bool> Prepare(CancellationToken ct) => FriendLabelInfo.MakesRoomFor(Label, (Profile)Target, ct);

    protected override Task Handle(LabelRequest request, CancellationToken ct) => Relationships.AcceptSpecialFriendRequest(Target.Id!, Label, request.Id, ct);
}
