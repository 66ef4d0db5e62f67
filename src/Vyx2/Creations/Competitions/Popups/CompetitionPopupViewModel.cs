/*
 * Gives competition popups a shared look and a way to answer with an event about their creation. A
 * derived class must set Creation before PublishAndClose can run, because the event carries it.
 */
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>A popup about a creation that takes part in a competition.</summary>
public abstract class CompetitionPopupViewModel : GenericPopupViewModel
{
    private readonly IEventBus eventBus;

    protected CompetitionPopupViewModel(IEventBus eventBus)
    {
        this.eventBus = eventBus;
        (OverlayCloseOnClick, CornerDecoStyleName) = (true, "img_feature_competitions");
    }

    protected UgcInfo Creation { get; set; } = null!;

    protected void PublishAndClose(CompetitionUGCEvent.EventType type)
    {
        eventBus.Publish(new CompetitionUGCEvent(type, Creation));
        Close();
    }
}
