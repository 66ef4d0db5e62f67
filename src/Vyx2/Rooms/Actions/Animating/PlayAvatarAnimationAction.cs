using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Turns the avatar the way the prop faces and lets it play an animation.</summary>
[StoredName(StoredNamespace + nameof(PlayAvatarAnimationAction))]
public class PlayAvatarAnimationAction : RoomAction
{
    public string? Name;
    public bool Looped;
    public bool UseRandomStart;
    public bool UseRandomTimeScale;
}
