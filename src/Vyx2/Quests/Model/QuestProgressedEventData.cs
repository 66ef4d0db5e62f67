using Zephra.Net;

namespace Vyx2.Quests;

/// <summary>The service has counted something for a quest.</summary>
public sealed class QuestProgressedEventData : PresenceNotificationBasePayload
{
    public string QuestId { get; set; } = "";

    public int TotalProgress { get; set; }
}
