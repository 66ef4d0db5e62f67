namespace Zephra.Social;

/// <summary>Lets a profile begin in this game.</summary>
public sealed class SetProfileAttributesRequest : ProfileAttributesRequest
{
    public SetProfileAttributesRequest(string profileId, string avatarId, Dictionary<string, object?>? additionalData = null)
        : base(profileId)
    {
        Request.Verb = "POST";
        SetBody(avatarId, additionalData);
    }
}
