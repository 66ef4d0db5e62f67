/*
 * Sends a player's game spoilt messages of a room and checks that she can play on afterwards.
 * Tunnel wraps room codes in another kind of message and must have no effect; Assail then spoils
 * each field of each chosen code, one hostile value per round. Receive puts the messages into the
 * client's own connection as text, so they take the path of a real packet through parsing and
 * handling. In the end she must still be able to change rooms and talk, with no null reference in
 * her log.
 */
using System.Reflection;
using Engine;
using Engine.Input;
using Newtonsoft.Json.Linq;
using Vyx2.Rooms;
using Zephra.Net;

namespace Plays.Rooms;

public sealed class HostileRoomPlays : IDisposable
{
    /// <summary>
    /// The same number as the session in Sound, so the avatar that is asked for is the one the
    /// messages speak of.
    /// </summary>
    private const int Stranger = 77;

    /// <summary>All that any message of a room can hold, as a sound server would fill it.</summary>
    private const string Sound = """
        { "sessionId": 77, "ownerSessionId": 77, "senderSessionId": 77, "receiverSessionId": 1, "success": true, "isAuthenticated": true, "errorReason": 0,
          "position": { "x": 1, "y": 0, "z": 4 }, "destination": { "x": 2, "y": 0, "z": 4 }, "direction": 1, "state": 1, "modifiers": [], "prefabPath": "pet_cat",
          "mood": "default", "emote": "dance", "looping": true, "animation": "idle", "itemId": 3, "propId": 9000, "interactionOptionId": 0, "sessionIds": [77],
          "message": "Hi", "filteringInfo": { "filteredParts": [{ "start": 0, "end": 1, "match": "Hi" }] }, "text": "Hi", "type": "Look", "colors": ["#FFFFFF"],
          "carriable": { "sessionId": 77, "inventoryItemId": "1", "graphicsResourceId": "rose" }, "item": { "inventoryItemId": "1", "graphicsResourceId": "rose" },
          "equippedCarriable": { "inventoryItemId": "1", "graphicsResourceId": "rose" }, "carriableEffectRemainingTime": 1 }
        """;

    private const string Hostile = """
        [null, "", "../../<size=9999>{0}\u0000", -1, 2147483647, 1e38, NaN, true, [], [null], ["../x", "#"], {},
         { "x": NaN, "y": 0, "z": 0 }, { "x": 900, "y": -900, "z": 900 }, { "graphicsResourceId": "../nothing", "inventoryItemId": "" },
         { "filteredParts": [null, { "start": -5, "end": 2147483647 }, { "start": 9, "end": 1 }] }]
        """;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    private static ChatRoomController Room => CurrentMultiplayerChatRoom.Value!;

    [Fact]
    public void No_message_of_a_room_keeps_a_player_from_playing_on()
    {
        var anna = town.Registered("Anna");
        var strangerId = town.Newcomer("Benny").SignsUp().ProfileId;

        // She is still in her room after the tunnelled messages, although one of them bears a code
        // that Assail leaves out as one that lets in or sends away.
        anna.Sees("Benny").Does(() => Tunnel(strangerId)).Waits(0.2).StandsIn();
        Assert.DoesNotContain("Forged", anna.Texts);

        // Errors are allowed only from here on, so the tunnelled messages had to pass without this
        // leave.
        anna.ExpectsErrors("").Clicks("Chat history");
        for (var round = 0; round < JArray.Parse(Hostile).Count; round++)
        {
            // A for loop has one variable for all its turns; the copy keeps the lambda on its own
            // round.
            var number = round;
            anna.Does(() => Assail(strangerId, number));
        }

        anna.Waits(0.5).Picture("room-assailed");
        anna.Does(() => ChatRoomManager.Instance.RequestRoom("basic_beach", default)).StandsIn("basic_beach");
        anna.Types("Still here", into: "Say something nice").Presses(Key.Enter).DoesNotSee("/150").Sees("Still here");
        // Errors in the log are allowed by now, but these two kinds would mean that a message was
        // not turned down properly but broke its handler.
        Assert.DoesNotContain(anna.Log, line => line.Contains("NullReference") || line.Contains("failed in its"));
    }

    /// <summary>
    /// The inner message travels as a text within the outer one, hence the ToString on its data.
    /// The forged words must not show up among Anna's texts.
    /// </summary>
    private static Task Tunnel(string strangerId)
    {
        Receive("prs:generic", new JObject { ["type"] = "2001", ["data"] = new JObject { ["profileId"] = strangerId, ["message"] = "Forged" }.ToString() });
        Receive("prs:generic", new JObject { ["type"] = "2009", ["data"] = "{}" });
        return Task.CompletedTask;
    }

    /// <summary>Each field of each code is spoilt in turn. Codes that let in or send away are left out, for that is the server's right.</summary>
    private static async Task Assail(string strangerId, int round)
    {
        var (sound, hostile) = (JObject.Parse(Sound), JArray.Parse(Hostile)[round]);
        sound["profileId"] = strangerId;
        // Read by reflection, inherited constants included, so a code that is added later is
        // assailed without a change here. The cast demands that the fields which remain are
        // strings.
        var codes = typeof(VYXMultiplayerMessageType).GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy)
            .Where(field => !field.Name.StartsWith("C2S_") && !field.Name.StartsWith("PrototypeAvatar"))
            .Select(field => (string)field.GetValue(null)!).Where(code => code is not ("2009" or "2007" or "2000" or "20090" or "server:inactivewarn"));
        foreach (var (index, code) in codes.Index())
        {
            // The sound message goes out anew before each code, since the spoilt ones before it
            // may have altered the room.
            Receive("20000", sound);
            // The stranger may have been removed by an earlier code. He is brought back so that
            // the next messages have an avatar to act on.
            if (Room.GetRoomAvatar(Stranger) is null)
                Receive("7101", sound);

            // First the whole content is replaced, then one field at a time with the rest sound,
            // so that handlers get past their first checks to the spoilt field.
            Receive(code, hostile);
            foreach (var field in sound.Properties())
            {
                var spoilt = (JObject)sound.DeepClone();
                spoilt[field.Name] = hostile;
                // Copied before the lists are put in, so that an entry of the list holds the
                // spoilt fields but not the list itself.
                var list = new JArray(spoilt.DeepClone());
                foreach (var key in (string[])["avatars", "itemsInUse", "carriables", "pets"])
                    spoilt[key] = list;
                Receive(code, spoilt);
            }

            // After codes 0, 4, 8 and so on the game may run a frame, so that work which the
            // messages put off is done between them, without a frame for each code.
            if (index % 4 == 0)
                await App.Loop.NextFrame();
        }
    }

    /// <summary>
    /// Builds the packet as text and hands it to the connection that is active now, as if the
    /// server had sent it. There must be one, so the player has to be in a room.
    /// </summary>
    private static void Receive(string code, JToken content) => ((SocketConnection)MultiplayerConnections.Instance.GetFirstActive()!).OnPackageReceived(
        new SocketPacket("message", new JArray("message", new JObject { ["messageType"] = code, ["messageContent"] = content }).ToString()));
}
