using Engine;
using LocalBackend;
using Vyx2.Rooms;

namespace Gallery.Offline;

/// <summary>Days of the year on which the same festivals and the same season are in the town.</summary>
internal sealed record TownDays(DateOnly First, DateOnly Last, IReadOnlyDictionary<string, bool> Switches)
{
    /// <summary>All of a year, as a backend tells them to clients when they come.</summary>
    public static IReadOnlyList<TownDays> Of(int year, BackendControl backend)
    {
        var found = new List<TownDays>();
        for (var day = new DateOnly(year, 1, 1); day.Year == year; day = day.AddDays(1))
        {
            backend.AdvanceClock(day.ToDateTime(new TimeOnly(12, 0), DateTimeKind.Utc) - backend.Now);
            if (found is [.., var last] && last.Switches.SequenceEqual(backend.TownSwitches))
                found[^1] = last with { Last = day };
            else
                found.Add(new TownDays(day, day, backend.TownSwitches));
        }

        return found;
    }

    /// <summary>Shows and hides the props of a room.</summary>
    public void ShowIn(SceneObject room)
    {
        foreach (var prop in room.GetAllInChildren<PropInfo>(includeInactive: true).Where(prop => prop.ConfigValue is { Length: > 0 }))
            prop.SceneObject.SetActive(Switches[prop.ConfigValue!] != prop.HideIfOn);
    }

    public override string ToString() => FormattableString.Invariant($"{First:d MMMM} to {Last:d MMMM}");
}
