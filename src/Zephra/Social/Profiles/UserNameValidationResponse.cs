using Newtonsoft.Json;

namespace Zephra.Social;

public sealed class UserNameValidationResponse
{
    /// <summary>Whether the service has answered.</summary>
    [JsonIgnore]
    public bool Success { get; set; }

    /// <summary>Whether the name follows the rules.</summary>
    public bool IsAllowed { get; set; }

    /// <summary>Whether no other player has the name.</summary>
    public bool IsAvailable { get; set; }

    public NameSuggestionList? NameSuggestions { get; set; }
}
