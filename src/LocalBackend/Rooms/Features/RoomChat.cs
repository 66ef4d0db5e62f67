/*
 * Reads a typed line through ChatLine.Read with database access, then Say sends one version to the
 * author and another to everybody else except the line's blockers.
 */
using LocalBackend.Account;

namespace LocalBackend.Rooms;

/// <summary>Sends what players say to the others in the room, after the word filter.</summary>
internal sealed class RoomChat(Backend backend, PlayerTexts texts) : IRoomFeature
{
    public void Map(RoomMessages messages) =>
        messages.On(RoomMessage.Chat, (db, call) => ChatLine.Read(backend, texts, db, call.User.ProfileId, call.Text("message")), Say);

    private static void Say(RoomCall call, ChatLine? line)
    {
        // Without a line nobody gets an answer, not even the author.
        if (line is null)
            return;

        var (sessionId, profileId) = (call.User.SessionId, call.User.ProfileId);
        call.Answer(RoomMessage.OwnChatLine, line.Describe(sessionId, profileId, forAuthor: true));
        call.TellOthersExcept(line.Blockers, RoomMessage.ChatLine, line.Describe(sessionId, profileId, forAuthor: false));
        // The room itself gets the shown text, not the raw message.
        call.Room.Hear(call.User, line.Text.Shown, call.Now);
    }
}
