namespace Zephra.Social;

/// <summary>Creates a player's attributes when he plays this game for the first time.</summary>
public sealed class SetProfileAttributesRequest : ProfileAttributesRequest
{
    public SetProfileAttributesRequest(string profileId, string avatarId, Dictionary<string, object?>? additionalData = null)
        : base(profileId)
    {
        Request.Verb = "POST";
        SetBody(avatarId, additionalData);
    }
}
