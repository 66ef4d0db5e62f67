using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>The player has done something with a creation that takes part, or could take part, in a competition.</summary>
public sealed class CompetitionUGCEvent(CompetitionUGCEvent.EventType type, UgcInfo ugcInfo) : EventBase
{
    public enum EventType
    {
        SelectedUGCToSubmitToCompetition = 0,

        /// <summary>The player has chosen a creation that already takes part in another competition.</summary>
        SelectedLockedUGC = 1,

        ClickedOnUGCLock = 2,
        UnsubmitUGCRequested = 3,
        UnsubmitUGCConfirmed = 4,
        UGCUnsubmitted = 5,
    }

    public EventType Type => type;

    public UgcInfo UgcInfo => ugcInfo;
}
