using Vyx2.Core;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>The creation that shall fill the screen: the record of a list, or an id where only that is known.</summary>
public sealed class UGCPreviewPayload : FeaturePayloadBase
{
    public string? UgcId { get; init; }

    public UgcInfo? CurrentUgcModel { get; init; }

    /// <summary>What the player can leaf through from there.</summary>
    public List<UgcInfo>? UgcModels { get; init; }

    /// <summary>Gives what follows them; null at the end.</summary>
    public Func<CancellationToken, Task<IReadOnlyList<object>?>>? LoadMore { get; init; }
}
