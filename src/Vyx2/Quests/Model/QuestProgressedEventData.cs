using Zephra.Net;

namespace Vyx2.Quests;

/// <summary>A message from the server with the new progress of a quest.</summary>
public sealed class QuestProgressedEventData : PresenceNotificationBasePayload
{
    public string QuestId { get; set; } = "";

    public int TotalProgress { get; set; }
}
