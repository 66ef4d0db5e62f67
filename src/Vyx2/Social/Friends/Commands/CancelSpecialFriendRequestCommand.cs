/*
 * Withdraws the user's own label request, which the base class finds among the outgoing ones.
 */
using Zephra.Social;

namespace Vyx2.Social;

public sealed class CancelSpecialFriendRequestCommand(IProfile target, string label) : SpecialFriendRequestCommand(target, label, SpecialRelationRequest.RequestOut)
{
    /// <summary>
    /// The request ID comes before the label here, unlike in the calls that accept and reject.
    /// </summary>
    protected override Task Handle(LabelRequest request, CancellationToken ct) => Relationships.CancelSpecialFriendRequest(Target.Id, request.Id, Label, ct);
}
