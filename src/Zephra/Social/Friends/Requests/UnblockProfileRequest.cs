/*
 * Deletes a player's entry from the current player's blocked list; an empty id is reported as an
 * error.
 */
namespace Zephra.Social;

public sealed class UnblockProfileRequest : RelationshipChangeRequest
{
    public UnblockProfileRequest(string profileId)
        : base("DELETE", "v2", OwnId, "blocked", profileId)
    {
        if (string.IsNullOrEmpty(profileId))
            Report.Error("Cannot unblock profile with no ID");
    }
}
