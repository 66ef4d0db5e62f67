/*
 * Lists the label requests that one other player has sent to the player; the path matches the
 * outgoing request, only "incoming" differs.
 */
using Zephra.Account;

namespace Zephra.Social;

public sealed class GetLabelRequestsBetweenOtherAndMe : LabelListRequest<LabelRequest>
{
    public GetLabelRequestsBetweenOtherAndMe(string otherId)
        : base(OwnId, otherId, "labels", "requests")
    {
        Request.AddParameter("direction", "incoming");
        Request.AddParameter("gameId", ServiceHelper.CurrentGameId);
    }
}
