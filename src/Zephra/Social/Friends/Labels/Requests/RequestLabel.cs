/*
 * Asks another player for a label in the current game; label and game go in the body.
 */
using Zephra.Account;

namespace Zephra.Social;

public sealed class RequestLabel : RelationshipChangeRequest
{
    public RequestLabel(string targetId, string label)
        : base("POST", "v3", OwnId, targetId, "labels", "requests") => SetBody(new() { ["gameId"] = ServiceHelper.CurrentGameId, ["labelResourceIdentifier"] = label });
}
