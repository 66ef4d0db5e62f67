/*
 * Accepts either of two progress values, Watched or Ended, and rejects others.
 */
using Vyx2.Creations;

namespace Vyx2.Core;

public sealed class IsWatchedOrEnded : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.WatchProgress is WatchProgress.Watched or WatchProgress.Ended;
}
