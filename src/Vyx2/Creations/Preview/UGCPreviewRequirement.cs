using Vyx2.Core;

namespace Vyx2.Creations;

/// <summary>A condition on the creation that fills the screen.</summary>
public abstract class UGCPreviewRequirement : RequirementBase
{
    public abstract bool IsFulfilled(UGCPreviewUIController controller);
}
