/*
 * Requires exactly the text Locked, so an empty status fails.
 */
namespace Vyx2.Creations;

public sealed class UGCLifecycleIsLocked : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.UgcInfo.LifecycleStatus == "Locked";
}
