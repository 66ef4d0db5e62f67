using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>Asks to be told whenever a player comes or goes.</summary>
public sealed class PresenceConnectToProfileMessageTyped(string profileId) : PresenceSocketMessageTyped<string>(PresenceMessageType.ConnectToProfile, profileId);

public sealed class PresenceConnectToProfilesMessageTyped(IEnumerable<string> profileIds)
    : PresenceSocketMessageTyped<string[]>(PresenceMessageType.ConnectToProfiles, [.. profileIds]);

public sealed class PresenceDisconnectFromProfileMessageTyped(string profileId)
    : PresenceSocketMessageTyped<string>(PresenceMessageType.DisconnectFromProfile, profileId);

/// <param name="ProfileId">The player.</param>
/// <param name="GameId">The game that he is in; empty while he is away.</param>
public sealed record PresenceProfileStatusResponse(string? ProfileId, [property: JsonProperty("status")] string? GameId) : SocketPayload;

public sealed class PresenceProfileStatusHandler(Action<PresenceProfileStatusResponse> callback)
    : SocketMessageHandlerFromJsonString<PresenceProfileStatusResponse>(PresenceMessageType.ProfileOnline, callback);

public sealed class PresenceRosterListHandler(Action<PresenceProfileStatusResponse[]> callback)
    : SocketMessageHandlerFromJsonString<PresenceProfileStatusResponse[]>(PresenceMessageType.RosterOnline, callback);

public sealed class PresenceProfilesStatusHandler(Action<PresenceProfileStatusResponse[]> callback)
    : SocketMessageHandlerFromJsonString<PresenceProfileStatusResponse[]>(PresenceMessageType.ProfilesOnline, callback);
