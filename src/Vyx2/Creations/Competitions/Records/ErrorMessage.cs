using Newtonsoft.Json;

namespace Vyx2.Creations;

/// <summary>Why the service has refused.</summary>
public sealed class ErrorMessage
{
    public string? Message { get; set; }

    [JsonProperty("reasonPhrase")]
    public string? ReasonPhase { get; set; }
}
