using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>A competition for creations on one theme. The same theme comes back in later rounds.</summary>
/// <param name="Id">The id, which consists of the theme and the number of the round.</param>
/// <param name="Theme">The theme, from which clients find the texts and the picture.</param>
/// <param name="Type">Type of the creations that can take part.</param>
/// <param name="Works">Residents' works that fit the theme, each with its maker and title.</param>
/// <param name="Start">Time from which players can take part.</param>
/// <param name="End">Time until which players can take part.</param>
/// <param name="Decision">Time at which the winners are chosen.</param>
internal sealed record Competition(string Id, string Theme, string Type, IReadOnlyList<(string Maker, JToken Title)> Works, DateTimeOffset Start, DateTimeOffset End, DateTimeOffset Decision)
{
    public bool IsOpenAt(DateTimeOffset now) => now >= Start && now <= End;

    public string StatusAt(DateTimeOffset now) => IsOpenAt(now) ? "Open" : now < Decision ? "Undecided" : "Decided";

    public JObject ToJson(string culture) => new()
    {
        ["competitionId"] = Id,
        ["title"] = $"COMPETITION_{Theme.ToUpperInvariant()}_TITLE",
        ["bodyText"] = $"COMPETITION_{Theme.ToUpperInvariant()}_TEXT",
        ["culture"] = culture,
        ["imageUrl"] = Theme + ".svg",
        ["startTime"] = Start.UtcDateTime,
        ["endTime"] = End.UtcDateTime,
        ["acceptedTypes"] = new JArray(Type),
    };
}
