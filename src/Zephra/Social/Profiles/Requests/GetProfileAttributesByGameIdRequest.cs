namespace Zephra.Social;

/// <summary>Asks for the attributes of a player in any game; null where he has none.</summary>
public sealed class GetProfileAttributesByGameIdRequest(string? profileId, string gameId) : ProfileAttributesRequest(profileId, gameId);
