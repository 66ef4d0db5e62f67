namespace Zephra.Social;

/// <summary>Changes what is given and leaves the rest.</summary>
public sealed class UpdateProfileAttributesRequest : ProfileAttributesRequest
{
    public UpdateProfileAttributesRequest(string profileId, string? avatarId = null, Dictionary<string, object?>? additionalData = null)
        : base(profileId)
    {
        Request.Verb = "PUT";
        SetBody(avatarId, additionalData);
    }
}
