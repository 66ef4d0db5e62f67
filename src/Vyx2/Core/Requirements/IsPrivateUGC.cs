/*
 * Compares texts, so renaming the enum member would change what is matched.
 */
using Vyx2.Creations;
using Zephra.Creations;

namespace Vyx2.Core;

public sealed class IsPrivateUGC : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.UgcInfo.PrivacyStatus == nameof(PrivacyStatus.Private);
}
