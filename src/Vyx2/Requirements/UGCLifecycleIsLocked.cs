/*
 * Fulfilled if the previewed creation's lifecycle status is exactly "Locked", including its case.
 */
using Vyx2.Creations;

namespace Vyx2.Requirements;

public sealed class UGCLifecycleIsLocked : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.UgcInfo.LifecycleStatus == "Locked";
}
