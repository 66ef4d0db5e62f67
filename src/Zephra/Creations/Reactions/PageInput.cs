using Newtonsoft.Json;

namespace Zephra.Creations;

/// <param name="After">The cursor from the page before; null for the first page.</param>
public sealed record PageInput([property: JsonProperty("after")] string? After, [property: JsonProperty("first")] int First);
