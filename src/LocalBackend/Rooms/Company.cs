using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Residents who stroll through a room of the town, so that nobody is alone there.</summary>
internal sealed class Company
{
    /// <summary>With more players than these the residents go home.</summary>
    public const int MostPlayers = 5;

    private const int Size = 3;

    private const string Greeting = "wave";
    private const string Dance = "dance";

    /// <summary>Whoever comes no nearer to a player bothers nobody.</summary>
    private const double Distance = 2.5;

    /// <summary>How far in front of somebody, as the camera sees him, and how far to his side a resident hides him.</summary>
    private const double Cover = 3;
    private const double Width = 1.2;

    /// <summary>What one of them dances along with.</summary>
    private static readonly string[] Dances = [Dance, "robot"];

    private static readonly TimeSpan ToLookUp = TimeSpan.FromSeconds(1.5);

    private readonly JObject[] places;
    private readonly string[] greetings = [];
    private DateTimeOffset nextStep;
    private (RoomUser Resident, DateTimeOffset Time, string Emote)? answer;

    /// <param name="db">Where their names and looks are.</param>
    /// <param name="backend">Says in its seed where one can stand.</param>
    /// <param name="room">Which room it is.</param>
    /// <param name="profileId">Whose neighbours come.</param>
    /// <param name="isElsewhere">Whether one of them is in another room. He comes only where nobody else is left.</param>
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
        var comers = neighbours.OrderBy(neighbour => isElsewhere(neighbour.ProfileId)).Take(Size);
        Members = [.. comers.Select((neighbour, i) => new RoomUser(i + 1, neighbour.ProfileId, RoomProfile.Read(db, neighbour.ProfileId, backend), null, backend.Clock.Now)
        {
            Avatar = new RoomAvatar(template: null, places[i], RoomAvatar.Right, modifiers: null) { Mood = "default" },
        })];
    }

    public IReadOnlyList<RoomUser> Members { get; } = [];

    /// <summary>The nearest one waves back to who says hello.</summary>
    public void Hear(Room room, RoomUser player, string line, DateTimeOffset now)
    {
        if (line.ToLowerInvariant().Split([' ', ',', '!', '.', '?']).Intersect(greetings).Any())
            Answer(room, player, Greeting, now);
    }

    /// <summary>The nearest one dances along with who dances, so that nobody has to do it alone.</summary>
    public void See(Room room, RoomUser player, string? emote, DateTimeOffset now)
    {
        if (Dances.Contains(emote))
            Answer(room, player, Dance, now);
    }

    /// <summary>Lets one of them wave, or walk to a place where none of the others stands and no player is near. Whoever hides a player goes first.</summary>
    public void Stroll(Room room, DateTimeOffset now)
    {
        var strollers = StrollersIn(room);
        if (strollers.Length == 0)
            return;

        if (answer is { } due && now >= due.Time)
        {
            answer = null;
            Play(room, due.Resident, due.Emote);
        }

        if (now < nextStep)
            return;

        nextStep = now + TimeSpan.FromSeconds(Random.Shared.Next(6, 15));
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

    /// <summary>Rooms are seen along the diagonal from the lowest z and the highest x.</summary>
    private static bool Hides(JObject inFront, JObject behind)
    {
        var (x, z) = Way(behind, inFront);
        var (side, towardsCamera) = ((x + z) / Math.Sqrt(2), (x - z) / Math.Sqrt(2));
        return Math.Abs(side) < Width && towardsCamera is > -Width / 2 and < Cover;
    }

    private static (double X, double Z) Way(JObject from, JObject to) => ((double)to["x"]! - (double)from["x"]!, (double)to["z"]! - (double)from["z"]!);
}
