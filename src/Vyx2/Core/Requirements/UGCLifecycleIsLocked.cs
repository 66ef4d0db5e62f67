/*
 * Matches the exact text "Locked"; null or different capitals do not count.
 */
using Vyx2.Creations;

namespace Vyx2.Core;

public sealed class UGCLifecycleIsLocked : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.UgcInfo.LifecycleStatus == "Locked";
}
