using Newtonsoft.Json;

namespace Zephra.Social;

/// <summary>A name that the service has made of parts.</summary>
public sealed class NameSuggestion(string? json)
{
    public List<string> NameParts { get; } = string.IsNullOrEmpty(json) ? [] : JsonConvert.DeserializeObject<List<string>>(json) ?? [];

    public string GetUserNameSuggestion() => string.Concat(NameParts);
}
