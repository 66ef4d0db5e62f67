using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Residents who stroll through a room of the town, so that nobody is alone there.</summary>
internal sealed class Company
{
    /// <summary>With more players than these the residents go home.</summary>
    public const int MostPlayers = 5;

    private const int Size = 3;

    /// <summary>Nearer to a player a resident might hide him.</summary>
    private const double Distance = 2.5;

    private readonly JObject[] places;
    private DateTimeOffset nextStep;

    /// <param name="db">Where their names and looks are.</param>
    /// <param name="backend">Says in its seed where one can stand.</param>
    /// <param name="room">Which room it is.</param>
    /// <param name="profileId">Whose neighbours come.</param>
    /// <param name="isElsewhere">Whether one of them is in another room. He comes only where nobody else is left.</param>
    public Company(Transaction db, Backend backend, RoomPlace room, string profileId, Predicate<string> isElsewhere)
    {
        places = room.IsCreation ? [] : [.. (backend.Content.Json("seed/rooms.json", new JObject())["strolls"]?[room.Level] ?? new JArray())
            .Select(place => new JObject { ["x"] = place[0], ["y"] = 0, ["z"] = place[1] })];
        if (places.Length == 0)
            return;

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

    /// <summary>Lets one of them wave, or walk to a place where none of the others stands and no player is near.</summary>
    public void Stroll(Room room, DateTimeOffset now)
    {
        if (now < nextStep || room.Users.Where(user => user.IsResident).ToArray() is not { Length: > 0 } strollers)
            return;

        nextStep = now + TimeSpan.FromSeconds(Random.Shared.Next(6, 15));
        var stroller = Random.Shared.GetItems(strollers, 1)[0];
        var free = places
            .Where(place => !Array.Exists(strollers, other => other.Avatar!.Position == place))
            .Where(place => !room.Users.Any(user => user is { IsResident: false, Avatar: { } player } && IsNear(player.Goal, place)))
            .ToArray();
        if (free.Length == 0 || Random.Shared.Next(4) == 0)
        {
            room.SendToAll(RoomMessage.EmotePlayed, new JObject { ["sessionId"] = stroller.SessionId, ["emote"] = "wave", ["looping"] = false });
            return;
        }

        stroller.Avatar!.Position = Random.Shared.GetItems(free, 1)[0];
        room.SendToAll(RoomMessage.DestinationUpdated, new JObject { ["sessionId"] = stroller.SessionId, ["position"] = stroller.Avatar.Position });
    }

    private static bool IsNear(JObject one, JObject other)
    {
        var (x, z) = ((double)one["x"]! - (double)other["x"]!, (double)one["z"]! - (double)other["z"]!);
        return Math.Sqrt(x * x + z * z) < Distance;
    }
}
