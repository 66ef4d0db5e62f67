/*
 * Turns a player's short messages into news for the others in the room. Each message is handled in
 * two steps: the first reads facts from the database, the second sends them or does nothing if
 * there is no news. The client names at most a creation or a receiver, and blocks and an allowance
 * shared by news and greetings limit who hears of it and how often.
 */
using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Tells a room about new works and achievements of a player. The details come from the database, not from the player's client.</summary>
internal sealed class RoomNews(Backend backend, PlayerTexts texts, Levels levels) : IRoomFeature
{
    private const string Status = "WAYD";

    public void Map(RoomMessages messages)
    {
        Relay(RoomMessage.NewCreation, NewCreation);
        Relay(RoomMessage.NewStatus, NewStatus);
        Relay(RoomMessage.LevelUp, (db, call) => new JObject { ["newLevel"] = levels.LevelOf(db, call.User.ProfileId) });
        // An empty object is news without details, while null means that there is nothing to tell.
        Relay(RoomMessage.BecameVip, (db, call) => Memberships.IsVip(db, call.User.ProfileId, call.Now) ? [] : null);
        // BecameVip has a second handler because the flag in the room's profile must be right even
        // when the allowance holds the news back.
        messages.On(
            RoomMessage.BecameVip,
            (db, call) => Memberships.IsVip(db, call.User.ProfileId, call.Now),
            (call, isVip) => call.User.Profile["isVip"] = isVip);
        messages.On(RoomMessage.Greeting, AcrossABlock, Greet);

        void Relay(string type, Func<Transaction, RoomCall, JObject?> read) => messages.On(
            type,
            (db, call) => (News: read(db, call), Blockers: Friendships.BlockersOf(db, call.User.ProfileId)),
            (call, found) =>
            {
                // The news is tested first, so a claim that the database does not bear out uses up
                // none of the allowance.
                if (found.News is not null && backend.Allowances.TryTake(call.User.ProfileId, Deed.ShowNews))
                    call.TellOthersExcept(found.Blockers, type, found.News);
            });
    }

    /// <summary>
    /// An unknown id, a creation that is not public and somebody else's creation all give null, so
    /// no player can announce another's work.
    /// </summary>
    private static Creation? OwnPublicCreation(Transaction db, RoomCall call) =>
        CreationStore.Find(db, call.Text("ugcId")) is { PrivacyStatus: "Public" } creation && creation.Owner == call.User.ProfileId ? creation : null;

    private static JObject? NewCreation(Transaction db, RoomCall call) => OwnPublicCreation(db, call) is { } creation
        ? new JObject
        {
            ["ugcId"] = creation.Id,
            ["type"] = creation.Type,
            ["snapshot"] = creation.ResourceId(creation.DefaultSnapshotType ?? "") ?? creation.ResourceId("snapshot"),
        }
        : null;

    private static string[] AcrossABlock(Transaction db, RoomCall call) =>
        [.. Friendships.BlockedBy(db, call.User.ProfileId), .. Friendships.BlockersOf(db, call.User.ProfileId)];

    private void Greet(RoomCall call, string[] unreachable)
    {
        var sessionId = call.Number("receiverSessionId");
        // The allowance comes last, so a greeting to oneself, to somebody who has left or across a
        // block costs nothing.
        if (call.Room.Users.FirstOrDefault(user => user.SessionId == sessionId && user != call.User) is { ProfileId: var receiver }
            && !unreachable.Contains(call.User.KnownResidents.IdOf(receiver)) && backend.Allowances.TryTake(call.User.ProfileId, Deed.ShowNews))
        {
            call.Room.ShowGreeting(call.User.ProfileId, call.User.KnownResidents.IdOf(receiver), Greetings.Plain);
        }
    }

    /// <summary>The player's new status. Everybody in the room reads it, so it must follow the rules of the chat.</summary>
    private JObject? NewStatus(Transaction db, RoomCall call) =>
        OwnPublicCreation(db, call) is { Type: Status } status && texts.Check(db, status.Owner, status.Title ?? "", call.Now).Text is { } text
            ? new JObject { ["text"] = text.Shown }
            : null;
}
