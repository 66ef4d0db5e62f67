/*
 * Accepts two states of the controller's watch progress, Watched and Ended.
 */
namespace Vyx2.Creations;

public sealed class IsWatchedOrEnded : UGCPreviewRequirement
{
    public override bool IsFulfilled(UGCPreviewUIController controller) => controller.WatchProgress is WatchProgress.Watched or WatchProgress.Ended;
}
