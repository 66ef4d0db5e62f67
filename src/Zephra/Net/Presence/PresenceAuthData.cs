/*
 * Bundles the values from which PresenceConnection builds its authentication message.
 */
namespace Zephra.Net;

public readonly record struct PresenceAuthData(string? AccessToken, string SessionId, string? Country, string? ApplicationId, string? ProfileId, int ProtocolVersion);
