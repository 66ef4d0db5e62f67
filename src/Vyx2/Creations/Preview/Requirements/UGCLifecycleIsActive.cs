/*
 * Requires exactly the text Active, so an empty status fails.
 */
namespace Vyx2.Creations;

public sealed class UGCLifecycleIsActive : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.UgcInfo.LifecycleStatus == "Active";
}
