/*
 * Turns RelationshipEvents into calls of the RelationshipManager. Execute picks a virtual method
 * by the event's type; those for the player's own decisions start the operation in the background
 * and return without waiting for the service. The methods for news about requests, such as one
 * received or accepted, are empty here and exist for subclasses to override. The outcome of an
 * operation is therefore not visible to the caller of Execute.
 */
namespace Zephra.Social;

/// <summary>Passes the player's decisions about friendships to the <see cref="RelationshipManager"/>.</summary>
public class RelationshipEventHandler : IEventHandler<RelationshipEvent>
{
    private const string Failure = "A friendship was not changed";

    /// <summary>
    /// Looked up at each use, so the handler holds no manager of its own.
    /// </summary>
    protected static RelationshipManager Relationships => Managers.RelationshipManager;

    public void Execute(RelationshipEvent e)
    {
        // Types without a case are ignored. One of them is FRIEND_REMOVED, which the manager
        // publishes itself after a friendship has ended.
        switch (e.Type)
        {
            case RelationshipEventType.REJECT_FRIEND_REQUEST:
                HandleRejectFriendRequest(e);
                break;
            case RelationshipEventType.ACCEPT_FRIEND_REQUEST:
                HandleAcceptFriendRequest(e);
                break;
            case RelationshipEventType.DELETE_OUTBOUND_FRIEND_REQUEST:
                HandleDeleteOutboundFriendRequest(e);
                break;
            case RelationshipEventType.DELETE_INBOUND_FRIEND_REQUEST:
                HandleDeleteInboundFriendRequest(e);
                break;
            case RelationshipEventType.SEND_FRIEND_REQUEST:
                HandleSendFriendRequest(e);
                break;
            case RelationshipEventType.FRIEND_REQUEST_RECEIVED:
                HandleFriendRequestReceived(e);
                break;
            case RelationshipEventType.REMOVE_FRIEND:
                HandleRemoveFriend(e);
                break;
            case RelationshipEventType.FRIEND_REQUEST_ACCEPTED:
                HandleFriendRequestAccepted(e);
                break;
            case RelationshipEventType.FRIEND_REQUEST_REJECTED:
                HandleFriendRequestRejected(e);
                break;
            case RelationshipEventType.FRIEND_REQUEST_DELETED:
                HandleFriendRequestDeleted(e);
                break;
            case RelationshipEventType.REFRESH_ALL_RELATIONSHIPS:
                HandleRefreshAllRelationships(e);
                break;
            case RelationshipEventType.CLEAR_ALL_RELATIONSHIPS:
                // The one case without a virtual method of its own, so a subclass can change it
                // only by implementing the interface anew.
                Relationships.Reset();
                break;
        }
    }

    /// <summary>
    /// The "!" only quiets the compiler. An event made without a profile id passes null on, and the
    /// manager answers that with an error report and false, without sending a request.
    /// </summary>
    protected virtual void HandleSendFriendRequest(RelationshipEvent e) =>
        Relationships.CreateFriendRequest(e.FriendProfileId!, CancellationToken.None).OrApologize(e.FriendProfileId).Detach(Failure);

    protected virtual void HandleDeleteOutboundFriendRequest(RelationshipEvent e) =>
        Relationships.RemoveOutboundRelationshipRequest(e.FriendProfileId!).OrApologize(e.FriendProfileId).Detach(Failure);

    /// <summary>
    /// Does nothing by default. The player's refusal of a received request arrives as
    /// REJECT_FRIEND_REQUEST and is handled by HandleRejectFriendRequest.
    /// </summary>
    protected virtual void HandleDeleteInboundFriendRequest(RelationshipEvent e)
    {
    }

    protected virtual void HandleFriendRequestReceived(RelationshipEvent e)
    {
    }

    protected virtual void HandleAcceptFriendRequest(RelationshipEvent e) =>
        Relationships.AcceptFriendRequest(e.FriendProfileId!).OrApologize(e.FriendProfileId).Detach(Failure);

    protected virtual void HandleRejectFriendRequest(RelationshipEvent e) =>
        Relationships.RejectFriendRequest(e.FriendProfileId!).OrApologize(e.FriendProfileId).Detach(Failure);

    protected virtual void HandleFriendRequestDeleted(RelationshipEvent e)
    {
    }

    protected virtual void HandleFriendRequestRejected(RelationshipEvent e)
    {
    }

    protected virtual void HandleFriendRequestAccepted(RelationshipEvent e)
    {
    }

    /// <summary>
    /// Once the service has confirmed the removal, the manager stores it and publishes
    /// FRIEND_REMOVED, so nothing needs to be announced here.
    /// </summary>
    protected virtual void HandleRemoveFriend(RelationshipEvent e) =>
        Relationships.DeleteRelationship(e.FriendProfileId!).OrApologize(e.FriendProfileId).Detach(Failure);

    /// <summary>
    /// Concerns no single player, so the event's profile id is not used.
    /// </summary>
    protected virtual void HandleRefreshAllRelationships(RelationshipEvent e) =>
        Relationships.UpdateRelationships(CancellationToken.None).Detach("The player's friends were not loaded");
}
