/*
 * Negates the inherited check, so it also changes whenever that one does.
 */
using Vyx2.Creations;

namespace Vyx2.Core;

public sealed class IsNotMyUGC : IsMyUGC
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => !base.IsFulfilled(controller);
}
