namespace Zephra.Social;

public sealed class UnblockProfileRequest : RelationshipChangeRequest
{
    public UnblockProfileRequest(string profileId)
        : base("DELETE", "v2", OwnId, "blocked", profileId)
    {
        if (string.IsNullOrEmpty(profileId))
            ServiceLocator.GetInstance<ILogIt>().LogError("Cannot unblock profile with no ID");
    }
}
