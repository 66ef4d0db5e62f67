using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Lines of those who may chat reach the room through the filter.</summary>
internal sealed class RoomChat(PlayerTexts texts) : IRoomFeature
{
    /// <summary>What the field takes, and room for a last word that became an emoji.</summary>
    private const int LongestLine = 160;

    public void Map(RoomMessages messages) => messages.On(
        RoomMessage.Chat, (db, call) => (Line: Read(db, call), Blockers: Friendships.BlockersOf(db, call.User.ProfileId)), (call, read) => Say(call, read.Line, read.Blockers));

    private static string Shorten(string text) =>
        text.Length > LongestLine ? text[..(char.IsLowSurrogate(text[LongestLine]) ? LongestLine - 1 : LongestLine)] : text;

    private static void Say(RoomCall call, CheckedText? line, List<string> blockers)
    {
        if (line is null)
            return;

        call.Answer(RoomMessage.OwnChatLine, Describe(call.User, line, forAuthor: true));
        call.TellOthersExcept(blockers, RoomMessage.ChatLine, Describe(call.User, line, forAuthor: false));
    }

    private static JObject Describe(RoomUser speaker, CheckedText line, bool forAuthor) => new()
    {
        ["sessionId"] = speaker.SessionId,
        ["profileId"] = speaker.ProfileId,
        ["message"] = line.Shown,
        ["filteringInfo"] = line.FilteringInfo(forAuthor),
    };

    private CheckedText? Read(Transaction db, RoomCall call)
    {
        var text = PlayerTexts.AsOneLine(Shorten(call.Text("message")));
        return text.Length > 0 && call.User.Lines.TryTake(call.Now) ? texts.Check(db, call.User.ProfileId, text, call.Now) : null;
    }
}
