/*
 * Posts the id of the player to block, as a JSON field or form value named profileId, to the
 * player's own blocked list.
 */
namespace Zephra.Social;

public sealed class BlockRequest : RelationshipChangeRequest
{
    public BlockRequest(string profileId)
        : base("POST", "v3", OwnId, "blocked")
    {
        if (string.IsNullOrEmpty(profileId))
            Report.Error("Cannot block profile with no ID");
        Request.Url += "/";
        SetBody(new() { ["profileId"] = profileId });
    }
}
