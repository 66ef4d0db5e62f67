using System.Numerics;
using Engine;
using Engine.Navigation;
using LocalBackend;
using Vyx2.Quests.Seasons;
using Vyx2.Rooms;

namespace Gallery.Offline;

/// <summary>Days of the year on which the same festivals and the same season are in the town.</summary>
internal sealed record TownDays(DateOnly First, DateOnly Last, IReadOnlyDictionary<string, bool> Switches)
{
    private const float HalfACharacter = 0.4f;

    /// <summary>All of a year, as a backend tells them to clients when they come.</summary>
    public static IReadOnlyList<TownDays> Of(int year, BackendControl backend)
    {
        var found = new List<TownDays>();
        for (var time = new DateTime(year, 1, 1, 6, 0, 0, DateTimeKind.Utc); time.Year == year; time = time.AddHours(12))
        {
            backend.AdvanceClock(time - backend.Now);
            var day = DateOnly.FromDateTime(time);
            if (found is [.., var last] && last.Switches.SequenceEqual(backend.TownSwitches))
                found[^1] = last with { Last = day };
            else
                found.Add(new TownDays(day, day, backend.TownSwitches));
        }

        return found;
    }

    /// <summary>Shows a room as it is on these days.</summary>
    public void ShowIn(SceneObject room)
    {
        foreach (var prop in room.GetAllInChildren<PropInfo>(includeInactive: true).Where(prop => prop.ConfigValue is { Length: > 0 }))
            prop.SceneObject.SetActive(Switches[prop.ConfigValue!] != prop.HideIfOn);
        foreach (var picture in room.GetAllInChildren<CoveredPicture>(includeInactive: true))
            picture.Follow(name => Switches[name]);
    }

    /// <summary>Tells each problem of a year once, with the first days on which it is there.</summary>
    public static IEnumerable<string> Tell(IEnumerable<(TownDays Days, string Problem)> problems) =>
        from same in problems.GroupBy(found => found.Problem, found => found.Days)
        select $"{same.First()}{(same.Skip(1).Any() ? " and again later" : "")}: {same.Key}";

    /// <summary>What is wrong with a room on these days, as which it is then shown.</summary>
    public IEnumerable<(TownDays Days, string Problem)> ProblemsIn(SceneObject room)
    {
        ShowIn(room);
        return new RoomWalks(room).Problems.Concat(HiddenCharacters(room)).Select(problem => (this, problem));
    }

    public override string ToString() => FormattableString.Invariant($"{First:d MMMM} to {Last:d MMMM}");

    /// <summary>Where a season has its characters, nothing of a festival may stand. What hangs on a thing all year may hang on what is there instead.</summary>
    private IEnumerable<string> HiddenCharacters(SceneObject room) =>
        from place in room.GetAllInChildren<SeasonalEventItemContainer>()
        let season = place.Name.Split(": ")[0]
        where Switches.GetValueOrDefault(season)
        where !room.GetAllInChildren<PropInfo>(includeInactive: true).Exists(prop => prop.HideIfOn ? IsNear(prop, place) : prop.ConfigValue is null or "" && Distance(prop, place) == 0f)
        from prop in room.GetAllInChildren<PropInfo>()
        where prop.ConfigValue is { Length: > 0 } name && !prop.HideIfOn && !name.StartsWith(season, StringComparison.Ordinal)
        where IsNear(prop, place)
        select $"{room.Name}: {prop.Name} stands on \"{place.Name}\".";

    private static bool IsNear(PropInfo prop, Component place) => Distance(prop, place) < HalfACharacter;

    private static float? Distance(PropInfo prop, Component place)
    {
        var point = new Vector2(place.Transform.Position.X, place.Transform.Position.Z);
        return prop.Get<NavigationObstacle>()?.Footprint is { } footprint ? Vector2.Distance(Vector2.Clamp(point, footprint.Min, footprint.Max), point) : null;
    }
}
