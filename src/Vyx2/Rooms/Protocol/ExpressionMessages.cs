/*
 * Carries moods, emotes and greetings between client and server. An outgoing message wraps its
 * arguments in a payload under a message code, and the handler for the incoming code parses the
 * JSON and gives the payload to its callback. Moods and emotes go out under a C2S code and come
 * back under an S2C code with a session id added, while greetings use SHARE_GREETING both ways.
 */
using Newtonsoft.Json;
using Zephra.Net;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Vyx2.Rooms;

public sealed class SetAvatarMoodMessage(string? moodName)
    : MultiplayerSocketMessageTyped<AvatarMoodMessagePayload>(C2S_SET_MOOD, new(moodName));

public sealed record AvatarMoodMessagePayload(string? Mood) : SocketPayload;

public sealed record MoodPayload(int SessionId, string? Mood) : SocketPayload;

public sealed class MoodReceivedHandler(Action<MoodPayload> callback)
    : SocketMessageHandlerFromJsonString<MoodPayload>(S2C_MOOD_RECEIVED, callback);

public sealed class SetEmoteMessage(string? emoteName, bool looped)
    : MultiplayerSocketMessageTyped<EmoteMessagePayload>(C2S_SET_EMOTE, new(emoteName, looped));

public sealed record EmoteMessagePayload(string? Emote, bool Looping) : SocketPayload;

/// <summary>
/// Looped is read from the JSON field "looping", the word that EmoteMessagePayload also uses.
/// </summary>
public sealed record EmotePayload(int SessionId, string? Emote, [property: JsonProperty("looping")] bool Looped) : SocketPayload;

public sealed class EmoteReceivedHandler(Action<EmotePayload> callback)
    : SocketMessageHandlerFromJsonString<EmotePayload>(S2C_EMOTE_RECEIVED, callback);

public sealed class AutographMessage(int senderSessionId, int receiverSessionId)
    : MultiplayerSocketMessageTyped<AutographMessagePayload>(SHARE_GREETING, new(senderSessionId, receiverSessionId));

public sealed record AutographMessagePayload(int SenderSessionId, int ReceiverSessionId) : SocketPayload;

/// <summary>
/// Unlike AutographMessagePayload, this has a kind of greeting, read from the field "type".
/// </summary>
public sealed record GreetingPayload(int SenderSessionId, int ReceiverSessionId, [property: JsonProperty("type")] string? GreetingType) : SocketPayload;

public sealed class GreetingReceivedHandler(Action<GreetingPayload> callback)
    : SocketMessageHandlerFromJsonString<GreetingPayload>(SHARE_GREETING, callback);
