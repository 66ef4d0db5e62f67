/*
 * Removes an agreed label between the player and a friend; label and game go as parameters,
 * because the path names neither.
 */
using Zephra.Account;

namespace Zephra.Social;

public sealed class RemoveLabel : RelationshipChangeRequest
{
    public RemoveLabel(string otherId, string label)
        : base("DELETE", "v3", OwnId, otherId, "labels")
    {
        Request.AddParameter("labelResourceIdentifier", label);
        Request.AddParameter("gameId", ServiceHelper.CurrentGameId);
    }
}
