using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>Reports that an avatar has entered the room or has become visible there.</summary>
public sealed class ChatroomAvatarEvent(ChatroomAvatarEvent.EventType type) : EventBase
{
    public enum EventType
    {
        Spawned = 0,
        RendererReady = 1,
    }

    public EventType Type { get; } = type;

    public bool IsControlledAvatar { get; init; }

    /// <summary>The new avatar. Null unless the type is <see cref="EventType.Spawned"/>.</summary>
    public SceneObject? AvatarSceneObject { get; init; }

    /// <summary>The visible avatar. Null unless the type is <see cref="EventType.RendererReady"/>.</summary>
    public AvatarController? AvatarController { get; init; }
}
