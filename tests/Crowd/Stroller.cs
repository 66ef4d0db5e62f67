/*
 * Plays one visitor of a room, who makes HTTP calls through his client and holds a presence line
 * and a game socket. Enter has to come first: it reserves a room, signs in to it on the socket and
 * spawns the avatar. Stroll then loops over pausing, talking, a light call and a walk or a seat
 * until its token is cancelled, and Leave closes the connections. Talk and the listener that Enter
 * sets up both report to the same ChatTimes, one when a line is sent and the other when one
 * arrives.
 */
using LocalBackend;
using LocalBackend.Tests;
using LocalBackend.Tests.Net;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Crowd;

/// <summary>Walks around the fountain, sits down now and then, and talks, as a client would tell the room.</summary>
internal sealed class Stroller(PlayerClient client, GameSocket presence, GameSocket socket, ChatTimes lines, Delays calls)
{
    private const string Room = "basic_plaza";

    private static readonly string[] Sayings = ["Hello!", "I like your hair", "What a nice day :)", "Who wants an ice cream?", "Look at the fountain!", "See you at the beach"];

    /// <summary>The seats of the plaza's benches and chairs; only one who finds his seat free sits down.</summary>
    private static readonly int[] Seats = [131, 132, 141, 142, 151, 152, 200, 210, 230, 240];

    /// <param name="home">The id of the creation that is somebody's home; without one he enters the plaza.</param>
    public static async Task<Stroller> Enter(Resident resident, ChatTimes lines, Delays calls, string? home = null)
    {
        var client = resident.Client;
        var build = await client.Get("assets", "/catalog/latest/1.txt");
        // Typed as object so that the conditional below can choose between two anonymous types
        // with different properties.
        object plaza = new { LoadMode = "Asset", Level = Room, Version = build.Text, Culture = "en-GB" };
        var reservation = await client.Post("matchmaker", $"/v1/games/{new BackendSettings().GameId}/reservations/", JObject.FromObject(new
        {
            joinType = "FindRoomByType",
            roomType = "chatroom",
            parameters = home is null ? plaza : new { LoadMode = "UGC", UgcId = home, UgcPath = home, Culture = "en-GB" },
        }));
        var presence = await PresenceLine.Open(new BackendSettings().GameId, client, run: client.ProfileId);
        presence.Listen(_ => { });
        var socket = await GameSocket.Open((string)reservation.Json["hostUrl"]!);
        await socket.Send("1007", new { profileId = client.ProfileId, accessToken = client.AccessToken, culture = "en-GB", version = 3 });
        socket.Expect("2007");
        await socket.Send("1000", new { avatarVersion = "1" });
        socket.Expect("2000");
        // Listening starts once both answers have been read and before the avatar spawns, so the
        // listener is in place before Stroll can say a line.
        socket.Listen(message =>
        {
            if ((string?)message["messageType"] == "2001")
                lines.Heard((string)message["messageContent"]!["profileId"]!);
        });
        await socket.Send(C2S_SPAWN_AVATAR, new { position = Somewhere(), mood = "default", direction = 2 });
        return new Stroller(client, presence, socket, lines, calls);
    }

    /// <summary>
    /// Cancellation is the normal way out, by the exception that a cancelled delay throws; other
    /// exceptions reach the caller.
    /// </summary>
    public async Task Stroll(bool sits, CancellationToken end)
    {
        try
        {
            while (true)
            {
                await Task.Delay(TimeSpan.FromSeconds(Random.Shared.NextDouble()), end);
                // One round in ten brings a line. With half a second of pause on average and 1.5
                // seconds of walking, that is roughly one line in 20 seconds for somebody who does
                // not sit, plus the time that the calls take.
                if (Random.Shared.Next(10) == 0)
                    await Talk();
                await LightCalls.MakeOne(client, calls);
                await (sits && Random.Shared.Next(8) == 0 ? Sit(end) : Walk(end));
            }
        }
        catch (OperationCanceledException)
        {
            // His time is over.
        }
    }

    /// <summary>
    /// The client goes last because the presence line was opened with it.
    /// </summary>
    public async Task Leave()
    {
        await socket.DisposeAsync();
        await presence.DisposeAsync();
        client.Dispose();
    }

    private static object Somewhere()
    {
        // A point on a ring 2.5 to 4.5 away from the centre at x = -1, z = 1. Angle 0 and distance
        // 2.5, for example, give x = 1.5, z = 1.
        var (angle, distance) = (Random.Shared.NextDouble() * Math.Tau, 2.5 + Random.Shared.NextDouble() * 2);
        return new { x = Math.Cos(angle) * distance - 1, y = 0, z = Math.Sin(angle) * distance + 1 };
    }

    /// <summary>
    /// Names the goal, waits as long as the way takes, then reports the same point as reached. If
    /// the time runs out during the wait, no arrival is sent.
    /// </summary>
    private async Task Walk(CancellationToken end)
    {
        var position = Somewhere();
        await socket.Send(C2S_UPDATE_DESTINATION, new { position });
        await Task.Delay(TimeSpan.FromSeconds(1.5), end);
        await socket.Send(C2S_UPDATE_POSITION, new { position });
    }

    private async Task Sit(CancellationToken end)
    {
        await socket.Send(C2S_INTERACT_WITH_ITEM, new { itemId = Seats[Random.Shared.Next(Seats.Length)], interactionOptionId = 0 });
        await Task.Delay(TimeSpan.FromSeconds(15), end);
    }

    private Task Talk()
    {
        // Noted before sending, so that the line cannot come back before its start is known.
        lines.Said(client.ProfileId);
        return socket.Send("chatv2:send", new { message = Sayings[Random.Shared.Next(Sayings.Length)] });
    }
}
