using Newtonsoft.Json;

namespace Vyx2.Creations;

/// <summary>The reason that the backend gives for refusing a request.</summary>
public sealed class ErrorMessage
{
    public string? Message { get; set; }

    [JsonProperty("reasonPhrase")]
    public string? ReasonPhase { get; set; }
}
