namespace Vyx2.Quests;

/// <summary>Shows what the host has to say, one thing after the other.</summary>
public sealed class HostNotificationPopupHandler : BaseController
{
    /// <summary>While true, notices wait.</summary>
    public bool IsPause { get; set; }
}
