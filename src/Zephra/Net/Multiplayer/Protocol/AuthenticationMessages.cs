/*
 * Covers the first exchange with a room's server: the message carries the player's credentials,
 * and the handler decodes the answer and passes it to its callback. MultiplayerConnection supplies
 * that callback, which asks to join the room once the player is accepted.
 */
namespace Zephra.Net;

public enum MultiplayerAuthenticationErrorReason
{
    None = 0,
    ServerNotReady = 1,
    /// <summary>
    /// The one reason that MultiplayerConnection answers with a renewed token, and only once per
    /// Connect. A second expiry, like the other reasons, ends the attempt with a
    /// MultiplayerException.
    /// </summary>
    TokenExpired = 2,
    TokenInvalid = 3,
}

public sealed class MultiplayerAuthenticationMessage(MultiplayerAuthenticationPayload payload)
    : MultiplayerSocketMessageTyped<MultiplayerAuthenticationPayload>(MultiplayerMessageType.Authentication, payload)
{
    public MultiplayerAuthenticationMessage(string? profileId, string? accessToken, string? applicationId, string? culture, int version)
        : this(new MultiplayerAuthenticationPayload(profileId, accessToken, applicationId, culture, version))
    {
    }

    /// <summary>
    /// Without this override the base class would serialise the whole payload, access token
    /// included, into the text.
    /// </summary>
    public override string ToString() => Data.ToString();
}

public sealed record MultiplayerAuthenticationPayload(string? ProfileId, string? AccessToken, string? ApplicationId, string? Culture, int Version)
    : SocketPayload
{
    /// <summary>Leaves out the access token, because this text may go into a log.</summary>
    public override string ToString() => "Authentication of " + ProfileId;
}

public sealed record MultiplayerAuthenticationResponse(bool IsAuthenticated, MultiplayerAuthenticationErrorReason ErrorReason) : SocketPayload;

public sealed class MultiplayerAuthenticationHandler(Action<MultiplayerAuthenticationResponse> callback)
    : SocketMessageHandlerFromJsonString<MultiplayerAuthenticationResponse>(MultiplayerMessageType.AuthenticateResponse, callback);
