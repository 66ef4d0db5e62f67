/*
 * Fulfilled if the owner of the previewed creation is the current profile.
 */
using Vyx2.Creations;
using Vyx2.Flow;

namespace Vyx2.Requirements;

public class IsMyUGC : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.UgcInfo.Owner == Current.Profile?.Id;
}
