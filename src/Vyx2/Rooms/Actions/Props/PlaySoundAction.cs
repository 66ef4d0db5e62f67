/*
 * Names a sound and how to play it, at volume 1 by default.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(PlaySoundAction))]
public sealed class PlaySoundAction : RoomAction
{
    public string? SoundName;
    public bool Looped;
    public bool Synchronize;
    public float Volume = 1f;
}
