/*
 * Holds the codes by which outgoing messages name their kind and handlers choose what they
 * receive, and turns a code back into a name. Requests and answers have separate codes: RoomJoin
 * "1000" is answered by RoomJoined "2000", and Authentication "1007" by AuthenticateResponse
 * "2007". The codes are text, not numbers, so "2000" and "20000" are unrelated. As constants they
 * are copied into the assemblies that use them, which must be rebuilt when a value changes.
 */
namespace Zephra.Net;

/// <summary>The message codes that the server of every room knows. A game adds its own codes in a derived class.</summary>
public class MultiplayerMessageType
{
    public const string RoomJoin = "1000";
    public const string Authentication = "1007";
    public const string RoomLeave = "1009";
    public const string Ping = "1010";
    public const string ReAuthentication = "1017";
    public const string RoomJoined = "2000";
    public const string ChatMessageReceived = "2001";
    public const string AuthenticateResponse = "2007";
    public const string Disconnected = "2009";
    public const string Pong = "2010";
    public const string ReAuthenticateResponse = "2017";
    public const string OtherUserJoined = "20000";
    public const string OtherUserLeft = "20090";
    public const string ChatMessageSend = "chatv2:send";
    public const string ChatMessageSendResponse = "chatv2:response";
    public const string PrototypeAvatarSpawn = "prc:spawn";
    public const string PrototypeAvatarSpawned = "prs:spawn";
    public const string PrototypeAvatarsSpawned = "prs:join";
    public const string PrototypeAvatarMove = "prc:move";
    public const string PrototypeAvatarMoved = "prs:move";
    public const string PrototypeGenericMessageSend = "prc:generic";
    public const string PrototypeGenericMessageReceived = "prs:generic";

    private static readonly MessageCodeNames Names = new(typeof(MultiplayerMessageType));

    /// <summary>
    /// Protected rather than private, so that a game's class can derive from this one.
    /// </summary>
    protected MultiplayerMessageType()
    {
    }

    public static string? GetNameFromValue(string code) => Names.Find(code);
}
