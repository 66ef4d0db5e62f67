using Zephra.Social;

namespace Vyx2.Social;

internal static class LabelRelationshipExtensions
{
    /// <summary>Ends a special friendship, or cancels the request for one, so that its place is free.</summary>
    public static Task GiveUp(this LabelRelationship? label, CancellationToken token) => label switch
    {
        null => Task.CompletedTask,
        LabelRequest request => Managers.RelationshipManager.CancelSpecialFriendRequest(request.ProfileId, request.Id, request.LabelResourceIdentifier, token),
        _ => Managers.RelationshipManager.RemoveSpecialFriendLabelRequest(label.ProfileId, label.LabelResourceIdentifier, token),
    };
}
