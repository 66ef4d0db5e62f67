/*
 * Passes the reaction on to UGCBrowserController, which reports missing values.
 */
namespace Zephra.Creations;

public sealed class UgcBrowserReactionEventHandler : IEventHandler<UgcBrowserReactionEvent>
{
    public void Execute(UgcBrowserReactionEvent e) => Controllers.Get<UGCBrowserController>().ReactToUgc(e.ReactionType, e.EntityId);
}
