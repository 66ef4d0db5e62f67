using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>One theme on one occasion.</summary>
/// <param name="Id">The theme and the number of the round, which is all that there is to know.</param>
/// <param name="Theme">Names the texts and the picture.</param>
/// <param name="Type">What kind of creation takes part.</param>
/// <param name="Works">Those of residents that suit the theme, by their makers and titles.</param>
/// <param name="Start">When entries begin.</param>
/// <param name="End">When they end.</param>
/// <param name="Decision">When the winners are chosen.</param>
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
