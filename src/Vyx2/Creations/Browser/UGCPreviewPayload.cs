using Vyx2.Startup;

namespace Vyx2.Creations;

/// <summary>The creation that shall fill the screen.</summary>
public sealed class UGCPreviewPayload : FeaturePayloadBase
{
    public string? UgcId { get; init; }
}
