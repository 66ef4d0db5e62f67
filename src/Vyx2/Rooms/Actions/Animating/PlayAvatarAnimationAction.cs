using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Turns the avatar to face the same way as the prop and plays an animation.</summary>
[StoredName(StoredNamespace + nameof(PlayAvatarAnimationAction))]
public class PlayAvatarAnimationAction : RoomAction
{
    public string? Name;
    public bool Looped;
    public bool UseRandomStart;
    public bool UseRandomTimeScale;
}
