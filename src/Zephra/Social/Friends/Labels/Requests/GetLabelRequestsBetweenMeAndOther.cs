/*
 * Lists the label requests that the player has sent to one other player in the current game;
 * "outgoing" sets the direction.
 */
using Zephra.Account;

namespace Zephra.Social;

public sealed class GetLabelRequestsBetweenMeAndOther : LabelListRequest<LabelRequest>
{
    public GetLabelRequestsBetweenMeAndOther(string otherId)
        : base(OwnId, otherId, "labels", "requests")
    {
        Request.AddParameter("direction", "outgoing");
        Request.AddParameter("gameId", ServiceHelper.CurrentGameId);
    }
}
