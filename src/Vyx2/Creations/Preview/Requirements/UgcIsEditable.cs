/*
 * Decides by the creation's type alone, whoever owns it.
 */
namespace Vyx2.Creations;

public sealed class UgcIsEditable : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => UGCManager.IsUGCEditable(controller.UgcInfo.Type);
}
