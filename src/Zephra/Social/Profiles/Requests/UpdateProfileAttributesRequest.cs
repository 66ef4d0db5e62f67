namespace Zephra.Social;

/// <summary>Changes the given attributes of a player; the others stay unchanged.</summary>
public sealed class UpdateProfileAttributesRequest : ProfileAttributesRequest
{
    /// <param name="profileId">The player's profile id.</param>
    /// <param name="avatarId">The new avatar.</param>
    /// <param name="additionalData">All data that the game stores about the player.</param>
    /// <param name="changed">
    /// The keys in <paramref name="additionalData"/> that were changed here; the service keeps its own values for the others, which another
    /// machine may have saved. If null, all data is replaced.
    /// </param>
    public UpdateProfileAttributesRequest(
        string profileId, string? avatarId = null, Dictionary<string, object?>? additionalData = null, IReadOnlyCollection<string>? changed = null)
        : base(profileId)
    {
        Request.Verb = "PUT";
        SetBody(avatarId, additionalData, changed);
    }
}
