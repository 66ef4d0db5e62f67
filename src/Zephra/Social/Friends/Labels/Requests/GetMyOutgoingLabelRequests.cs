/*
 * Lists the player's outgoing label requests in the current game to whomever they went, as the
 * path names no other player.
 */
using Zephra.Account;

namespace Zephra.Social;

public sealed class GetMyOutgoingLabelRequests : LabelListRequest<LabelRequest>
{
    public GetMyOutgoingLabelRequests()
        : base(OwnId, "labels", "requests")
    {
        Request.AddParameter("gameId", ServiceHelper.CurrentGameId);
        Request.AddParameter("direction", "outgoing");
    }
}
