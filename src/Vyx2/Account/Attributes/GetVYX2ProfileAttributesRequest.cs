using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Account;

/// <summary>Asks for the attributes of any player. Gives null for a player who does not play this game.</summary>
public sealed class GetVYX2ProfileAttributesRequest(string? profileId)
{
    private const string GameKey = "game";

    /// <summary>Whether the service has answered, even if the player has no attributes.</summary>
    public bool Completed { get; private set; }

    private static string VYX2ProdId => GameConfig.Instance.EnvironmentConfig.GameId!;

    /// <exception cref="ServiceException">The request failed.</exception>
    public async Task<VYX2ProfileAttributes?> Send(CancellationToken token)
    {
        var gameId = await CheckProfileGameId(profileId, VYX2ProdId, token);
        if (string.IsNullOrEmpty(gameId))
            return null;

        var request = new GetProfileAttributesByGameIdRequest(profileId, gameId);
        ProfileAttributes? attributes = null;
        try
        {
            attributes = await request.Send(token);
        }
        catch (ServiceNotFoundException)
        {
            // The player has no attributes.
        }

        Completed = request.Completed;
        if (attributes is not null)
            return new VYX2ProfileAttributes(attributes);

        Report.Error($"GetVYX2ProfileAttributesRequest::Send: profile id: {profileId} does not have a VYX2 avatar");
        return null;
    }

    /// <summary>Like <see cref="Send"/>, but also gives null if the request failed.</summary>
    public async Task<VYX2ProfileAttributes?> TrySend(CancellationToken token)
    {
        try
        {
            return await Send(token);
        }
        catch (ServiceException e)
        {
            Report.Error($"The attributes of {profileId} did not come: {e.Message}");
            return null;
        }
    }

    /// <summary>Gives the id of the game that has the player's attributes, or an empty text if he has never played this game.</summary>
    public static async Task<string> CheckProfileGameId(string? profileId, string activeGameId, CancellationToken token)
    {
        // The signed-in player's attributes belong to this game, even if he has only played others before.
        if (profileId == Current.Profile?.Id)
            return activeGameId;

        var profile = await ProfileManager.Instance.GetProfileFromCacheOrService(profileId, token);
        if (profile?.LatestLogins is not { Count: > 0 })
            profile = await GetProfileWithLatestLogins(profileId, token);
        if (profile is null)
            return "";

        return profile.LastActiveGameId == activeGameId ? activeGameId : GetLatestVYX2GameIdFromLogins(profile.LatestLogins);
    }

    public static async Task<Profile?> GetProfileWithLatestLogins(string? profileId, CancellationToken token) =>
        profileId is not null && await ProfileManager.Instance.GetProfilesLatestLogins([profileId], token) is [var profile, ..] ? profile : null;

    public static string GetLatestVYX2GameIdFromLogins(List<Dictionary<string, object?>>? latestLogins) =>
        latestLogins?.Exists(login => login.GetValueOrDefault(GameKey) as string == VYX2ProdId) == true ? VYX2ProdId : "";
}
