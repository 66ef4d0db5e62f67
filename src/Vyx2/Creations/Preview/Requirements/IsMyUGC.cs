/*
 * Compares the creation's owner id with the current profile's id.
 */
using Vyx2.Account;

namespace Vyx2.Creations;

public class IsMyUGC : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.UgcInfo.Owner == Current.Profile?.Id;
}
