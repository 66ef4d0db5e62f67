using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>A name suggested by the service, which sends it in several parts.</summary>
public sealed class NameSuggestion(string? json)
{
    public List<string> NameParts { get; } = string.IsNullOrEmpty(json) ? [] : JsonConvert.DeserializeObject<List<string>>(json) ?? [];

    public string GetUserNameSuggestion() => string.Concat(NameParts);
}
