using Vyx2.Core;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Names the creation to open in the preview, by its record or, if that is not known, by its id.</summary>
public sealed class UGCPreviewPayload : FeaturePayloadBase
{
    public string? UgcId { get; init; }

    public UgcInfo? CurrentUgcModel { get; init; }

    /// <summary>All creations among which the player can go back and forth.</summary>
    public List<UgcInfo>? UgcModels { get; init; }

    /// <summary>Loads further creations; returns null at the end of the list.</summary>
    public Func<CancellationToken, Task<IReadOnlyList<object>?>>? LoadMore { get; init; }
}
