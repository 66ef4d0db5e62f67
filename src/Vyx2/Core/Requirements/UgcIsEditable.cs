/*
 * Decides by the content's type alone; UGCManager holds the actual rule.
 */
using Vyx2.Creations;

namespace Vyx2.Core;

public sealed class UgcIsEditable : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => UGCManager.IsUGCEditable(controller.UgcInfo.Type);
}
