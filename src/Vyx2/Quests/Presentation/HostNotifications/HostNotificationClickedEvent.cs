/*
 * Carries what a click on the host's banner opens, with optional data.
 */
namespace Vyx2.Quests;

public sealed class HostNotificationClickedEvent(HostNotificationDispatchType type, object? data) : EventBase
{
    public HostNotificationDispatchType Type { get; } = type;

    public object? Data { get; } = data;
}
