using Newtonsoft.Json;

namespace Zephra.Social;

public sealed class UserNameValidationResponse
{
    /// <summary>The service has answered.</summary>
    [JsonIgnore]
    public bool Success { get; set; }

    /// <summary>The name keeps the rules.</summary>
    public bool IsAllowed { get; set; }

    /// <summary>Nobody has the name yet.</summary>
    public bool IsAvailable { get; set; }

    public NameSuggestionList? NameSuggestions { get; set; }
}
