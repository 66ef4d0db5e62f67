using Vyx2.Core;

namespace Vyx2.Creations;

/// <summary>A condition that the creation in the preview must meet for a button to be shown.</summary>
public abstract class UGCPreviewRequirement : RequirementBase
{
    public abstract bool IsFulfilled(UGCPreviewUIController controller);
}
