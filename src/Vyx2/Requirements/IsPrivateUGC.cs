/*
 * Fulfilled if the previewed creation's privacy status is exactly the name "Private", including
 * its case.
 */
using Vyx2.Creations;
using Zephra.Creations;

namespace Vyx2.Requirements;

public sealed class IsPrivateUGC : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.UgcInfo.PrivacyStatus == nameof(PrivacyStatus.Private);
}
