using Newtonsoft.Json;

namespace Zephra.Net;

public sealed class PresenceAuthenticationMessage(PresenceNotificationAuthenticationPayload payload)
    : PresenceSocketMessageTyped<PresenceNotificationAuthenticationPayload>(PresenceMessageType.Authentication, payload);

public sealed record PresenceNotificationAuthenticationPayload(
    string? Username, [property: JsonProperty("access_token")] string? AccessToken, string? ApplicationId, string? Country, string SessionId, int Version) : SocketPayload
{
    public static PresenceNotificationAuthenticationPayload FromUserAuth(PresenceAuthData data) =>
        new(data.ProfileId, data.AccessToken, data.ApplicationId, data.Country?.ToUpperInvariant(), data.SessionId, data.ProtocolVersion);
}

public sealed record PresenceAuthenticationResponse(PresenceErrorReason ErrorCode, bool Success, string? ErrorMessage) : SocketPayload;

public sealed class PresenceAuthenticationHandler(Action<PresenceAuthenticationResponse> callback)
    : SocketMessageHandlerFromJsonString<PresenceAuthenticationResponse>(PresenceMessageType.AuthenticationResponse, callback);

/// <summary>Ends the player's sessions on other machines, so that he can go on here.</summary>
public sealed class PresenceLogOutOtherMessage() : PresenceSocketMessage(PresenceMessageType.LogOutOtherSessions);

public sealed record PresenceDisconnectedMessage(PresenceErrorReason Reason, bool Reconnect) : SocketPayload;

public sealed class PresenceDisconnectedHandler(Action<PresenceDisconnectedMessage> callback)
    : SocketMessageHandlerFromJsonString<PresenceDisconnectedMessage>(PresenceMessageType.Disconnect, callback);
