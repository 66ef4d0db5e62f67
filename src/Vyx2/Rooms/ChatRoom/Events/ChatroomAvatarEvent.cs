using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>An avatar has come into the room, or can be seen there now.</summary>
public sealed class ChatroomAvatarEvent(ChatroomAvatarEvent.EventType type) : EventBase
{
    public enum EventType
    {
        Spawned = 0,
        RendererReady = 1,
    }

    public EventType Type { get; } = type;

    public bool IsControlledAvatar { get; init; }

    /// <summary>Only with <see cref="EventType.Spawned"/>.</summary>
    public SceneObject? AvatarSceneObject { get; init; }

    /// <summary>Only with <see cref="EventType.RendererReady"/>.</summary>
    public AvatarController? AvatarController { get; init; }
}
