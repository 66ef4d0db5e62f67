/*
 * Matches the exact text "Active"; null or different capitals do not count.
 */
using Vyx2.Creations;

namespace Vyx2.Core;

public sealed class UGCLifecycleIsActive : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.UgcInfo.LifecycleStatus == "Active";
}
