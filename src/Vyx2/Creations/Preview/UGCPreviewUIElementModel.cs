using Vyx2.Core;

namespace Vyx2.Creations;

/// <summary>When an element of the preview shows.</summary>
[Authored]
public sealed class UGCPreviewUIElementModel
{
    /// <summary>Nothing shows without one.</summary>
    public List<UGCPreviewModel.Mode> Modes { get; init; } = [];

    /// <summary>All of them must hold.</summary>
    public List<RequirementBase> Requirements { get; init; } = [];
}
