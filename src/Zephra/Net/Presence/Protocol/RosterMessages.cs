using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>Subscribes to a player's status: the service then reports whenever he goes online or offline.</summary>
public sealed class PresenceConnectToProfileMessageTyped(string profileId) : PresenceSocketMessageTyped<string>(PresenceMessageType.ConnectToProfile, profileId);

public sealed class PresenceConnectToProfilesMessageTyped(IEnumerable<string> profileIds)
    : PresenceSocketMessageTyped<string[]>(PresenceMessageType.ConnectToProfiles, [.. profileIds]);

public sealed class PresenceDisconnectFromProfileMessageTyped(string profileId)
    : PresenceSocketMessageTyped<string>(PresenceMessageType.DisconnectFromProfile, profileId);

/// <param name="ProfileId">The player's profile id.</param>
/// <param name="GameId">The game that the player is in; empty if he is offline.</param>
public sealed record PresenceProfileStatusResponse(string? ProfileId, [property: JsonProperty("status")] string? GameId) : SocketPayload;

public sealed class PresenceProfileStatusHandler(Action<PresenceProfileStatusResponse> callback)
    : SocketMessageHandlerFromJsonString<PresenceProfileStatusResponse>(PresenceMessageType.ProfileOnline, callback);

public sealed class PresenceRosterListHandler(Action<PresenceProfileStatusResponse[]> callback)
    : SocketMessageHandlerFromJsonString<PresenceProfileStatusResponse[]>(PresenceMessageType.RosterOnline, callback);

public sealed class PresenceProfilesStatusHandler(Action<PresenceProfileStatusResponse[]> callback)
    : SocketMessageHandlerFromJsonString<PresenceProfileStatusResponse[]>(PresenceMessageType.ProfilesOnline, callback);
