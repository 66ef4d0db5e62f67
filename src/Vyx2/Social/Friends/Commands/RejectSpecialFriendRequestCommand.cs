/*
 * Declines an incoming label request. It keeps the base version of Prepare, since a rejection
 * needs no free place.
 */
using Zephra.Social;

namespace Vyx2.Social;

public sealed class RejectSpecialFriendRequestCommand(IProfile target, string label) : SpecialFriendRequestCommand(target, label, SpecialRelationRequest.RequestIn)
{
    protected override Task Handle(LabelRequest request, CancellationToken ct) => Relationships.RejectSpecialFriendIncomingRequest(Target.Id, Label, request.Id, ct);
}
