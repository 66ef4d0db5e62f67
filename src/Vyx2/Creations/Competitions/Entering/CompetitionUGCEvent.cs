using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Something about a creation and competitions.</summary>
public sealed class CompetitionUGCEvent(CompetitionUGCEvent.EventType type, UgcInfo ugcInfo) : EventBase
{
    public enum EventType
    {
        SelectedUGCToSubmitToCompetition = 0,

        /// <summary>It takes part elsewhere.</summary>
        SelectedLockedUGC = 1,

        ClickedOnUGCLock = 2,
        UnsubmitUGCRequested = 3,
        UnsubmitUGCConfirmed = 4,
        UGCUnsubmitted = 5,
    }

    public EventType Type => type;

    public UgcInfo UgcInfo => ugcInfo;
}
