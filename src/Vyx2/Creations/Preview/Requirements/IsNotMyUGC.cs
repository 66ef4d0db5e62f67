/*
 * Negates the inherited ownership check, so exactly one of both holds.
 */
namespace Vyx2.Creations;

public sealed class IsNotMyUGC : IsMyUGC
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => !base.IsFulfilled(controller);
}
