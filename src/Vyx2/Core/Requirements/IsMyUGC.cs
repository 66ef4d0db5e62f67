/*
 * Compares the content's owner with the current profile's id, which is null without a profile.
 */
using Vyx2.Account;
using Vyx2.Creations;

namespace Vyx2.Core;

public class IsMyUGC : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.UgcInfo.Owner == Current.Profile?.Id;
}
