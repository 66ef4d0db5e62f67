namespace Zephra.Social;

/// <summary>Fetches a player's attributes in any game; gives null if he has none.</summary>
public sealed class GetProfileAttributesByGameIdRequest(string? profileId, string gameId) : ProfileAttributesRequest(profileId, gameId);
