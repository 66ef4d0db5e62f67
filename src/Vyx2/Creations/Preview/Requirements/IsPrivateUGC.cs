/*
 * Compares the creation's privacy status, a text, with the enum member's name.
 */
using Zephra.Creations;

namespace Vyx2.Creations;

public sealed class IsPrivateUGC : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.UgcInfo.PrivacyStatus == nameof(PrivacyStatus.Private);
}
