using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>The residents who walk around in one of the town's rooms, so that nobody is alone there.</summary>
internal sealed class Company
{
    /// <summary>Most players for whom residents keep company. If more players are in a room, the residents leave it.</summary>
    public const int MostPlayers = 5;

    private const int Size = 3;

    private const string Greeting = "wave";
    private const string Dance = "dance";

    /// <summary>Smallest distance between a resident's next place and a player, so that residents do not crowd players.</summary>
    private const double Distance = 2.5;

    /// <summary>
    /// A resident hides an avatar from the camera by standing at most this far in front of it, and at most <see cref="Width"/> to the side.
    /// </summary>
    private const double Cover = 3;
    private const double Width = 1.2;

    /// <summary>Emotes that make a resident dance along.</summary>
    private static readonly string[] Dances = [Dance, "robot"];

    private static readonly TimeSpan ToLookUp = TimeSpan.FromSeconds(1.5);

    private readonly JObject[] places;
    private readonly string[] greetings = [];
    private DateTimeOffset nextStep;
    private (RoomUser Resident, DateTimeOffset Time, string Emote)? answer;

    /// <param name="db">The database with the residents' names and avatars.</param>
    /// <param name="backend">The backend, whose seed contains the places to stand.</param>
    /// <param name="room">The room.</param>
    /// <param name="profileId">
    /// The player who opens the room. The residents come from the same country, first those whose homes or statuses count for his goals.
    /// </param>
    /// <param name="isElsewhere">Whether a resident is already in another room. Such a resident comes only if there are too few others.</param>
    public Company(Transaction db, Backend backend, RoomPlace room, string profileId, Predicate<string> isElsewhere)
    {
        var seed = backend.Content.Json("seed/rooms.json", new JObject());
        var characters = backend.Seasons.Now?.CharactersIn(room.Level).Select(PlaceAt).ToArray() ?? [];
        places = room.IsCreation ? [] : [.. (seed["strolls"]?[room.Level] ?? new JArray())
            .Select(PlaceAt)
            .Where(place => !Array.Exists(characters, character => Hides(place, character)))];
        if (places.Length == 0)
            return;

        greetings = [.. seed["greetings"]!.Values<string>().OfType<string>()];

        var neighbours = backend.Residents.NeighboursOf(db, profileId).ToArray();
        Random.Shared.Shuffle(neighbours);
        Random.Shared.Shuffle(places);
        var hosts = backend.Quests.FindHosts(db, profileId);
        var comers = neighbours.OrderBy(neighbour => isElsewhere(neighbour.ProfileId)).ThenByDescending(neighbour => hosts.GetValueOrDefault(neighbour.ProfileId)).Take(Size);
        Members = [.. comers.Select((neighbour, i) => new RoomUser(i + 1, neighbour.ProfileId, RoomProfile.Read(db, neighbour.ProfileId, backend), null, backend.Clock.Now)
        {
            Avatar = new RoomAvatar(template: null, places[i], RoomAvatar.Right, modifiers: null) { Mood = "default" },
        })];
    }

    public IReadOnlyList<RoomUser> Members { get; } = [];

    /// <summary>Lets the nearest resident wave if a player says hello.</summary>
    public void Hear(Room room, RoomUser player, string line, DateTimeOffset now)
    {
        if (line.ToLowerInvariant().Split([' ', ',', '!', '.', '?']).Intersect(greetings).Any())
            Answer(room, player, Greeting, now);
    }

    /// <summary>Lets the nearest resident dance if a player dances, so that the player is not alone.</summary>
    public void See(Room room, RoomUser player, string? emote, DateTimeOffset now)
    {
        if (Dances.Contains(emote))
            Answer(room, player, Dance, now);
    }

    /// <summary>Lets a resident wave, or walk to a free place that is not near a player. A resident who hides a player walks first.</summary>
    public void Stroll(Room room, DateTimeOffset now)
    {
        var strollers = StrollersIn(room);
        if (strollers.Length == 0)
            return;

        if (answer is { } due && now >= due.Time)
        {
            // If he walked off at once, nobody would see his answer.
            (answer, nextStep) = (null, now + Pause());
            Play(room, due.Resident, due.Emote);
        }

        if (now < nextStep)
            return;

        nextStep = now + Pause();
        JObject[] players = [.. room.Users.Where(user => !user.IsResident).Select(user => user.Avatar?.Goal).OfType<JObject>()];
        var inTheWay = Array.Find(strollers, resident => Array.Exists(players, player => Hides(resident.Avatar!.Position, player)));
        var stroller = inTheWay ?? Random.Shared.GetItems(strollers, 1)[0];
        var free = places
            .Where(place => !Array.Exists(strollers, other => other.Avatar!.Position == place))
            .Where(place => !Array.Exists(players, player => DistanceOf(player, place) < Distance || Hides(place, player)))
            .ToArray();
        if (free.Length == 0 || (inTheWay is null && Random.Shared.Next(4) == 0))
        {
            Play(room, stroller, Greeting);
            return;
        }

        stroller.Avatar!.Position = Random.Shared.GetItems(free, 1)[0];
        room.SendToAll(RoomMessage.DestinationUpdated, new JObject { ["sessionId"] = stroller.SessionId, ["position"] = stroller.Avatar.Position });
    }

    private static TimeSpan Pause() => TimeSpan.FromSeconds(Random.Shared.Next(6, 15));

    private static RoomUser[] StrollersIn(Room room) => [.. room.Users.Where(user => user.IsResident)];

    private void Answer(Room room, RoomUser player, string emote, DateTimeOffset now)
    {
        if (player.Avatar is { } avatar && StrollersIn(room).MinBy(stroller => DistanceOf(stroller.Avatar!.Position, avatar.Goal)) is { } nearest)
            answer = (nearest, now + ToLookUp, emote);
    }

    private static void Play(Room room, RoomUser resident, string emote) =>
        room.SendToAll(RoomMessage.EmotePlayed, new JObject { ["sessionId"] = resident.SessionId, ["emote"] = emote, ["looping"] = false });

    private static JObject PlaceAt(JToken coordinates) => new() { ["x"] = coordinates[0], ["y"] = 0, ["z"] = coordinates[1] };

    private static double DistanceOf(JObject one, JObject other)
    {
        var (x, z) = Way(one, other);
        return Math.Sqrt(x * x + z * z);
    }

    /// <summary>Whether one avatar hides another from the camera. The camera looks along the diagonal, from low z and high x.</summary>
    private static bool Hides(JObject inFront, JObject behind)
    {
        var (x, z) = Way(behind, inFront);
        var (side, towardsCamera) = ((x + z) / Math.Sqrt(2), (x - z) / Math.Sqrt(2));
        return Math.Abs(side) < Width && towardsCamera is > -Width / 2 and < Cover;
    }

    private static (double X, double Z) Way(JObject from, JObject to) => ((double)to["x"]! - (double)from["x"]!, (double)to["z"]! - (double)from["z"]!);
}
