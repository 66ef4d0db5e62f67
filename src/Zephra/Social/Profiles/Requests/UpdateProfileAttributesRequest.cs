namespace Zephra.Social;

/// <summary>Changes what is given and leaves the rest.</summary>
public sealed class UpdateProfileAttributesRequest : ProfileAttributesRequest
{
    /// <param name="profileId">Whose they are.</param>
    /// <param name="avatarId">The new avatar.</param>
    /// <param name="additionalData">All that the game keeps.</param>
    /// <param name="changed">The keys of it that the player has changed here; what another machine has saved under the others stays. Without them all is replaced.</param>
    public UpdateProfileAttributesRequest(
        string profileId, string? avatarId = null, Dictionary<string, object?>? additionalData = null, IReadOnlyCollection<string>? changed = null)
        : base(profileId)
    {
        Request.Verb = "PUT";
        SetBody(avatarId, additionalData, changed);
    }
}
