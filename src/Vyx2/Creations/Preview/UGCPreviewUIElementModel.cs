using Vyx2.Core;

namespace Vyx2.Creations;

/// <summary>The rule that says when an element of the preview is visible.</summary>
[Authored]
public sealed class UGCPreviewUIElementModel
{
    /// <summary>The modes in which the element is visible; none if the list is empty.</summary>
    public List<UGCPreviewModel.Mode> Modes { get; init; } = [];

    /// <summary>Further conditions, which must all be met.</summary>
    public List<RequirementBase> Requirements { get; init; } = [];
}
