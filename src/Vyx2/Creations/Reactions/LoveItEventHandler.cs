/*
 * Hands the creation id of a LoveItEvent to UGCBrowserController as a "loveit" reaction.
 */
using Zephra.Creations;

namespace Vyx2.Creations;

public sealed class LoveItEventHandler : IEventHandler<LoveItEvent>
{
    public void Execute(LoveItEvent e) => Controllers.Get<UGCBrowserController>().ReactToUgc(LoveItEvent.ReactionType, e.UgcId);
}
