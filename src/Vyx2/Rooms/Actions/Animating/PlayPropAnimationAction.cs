/*
 * Holds the settings for a prop's animation, which resets the prop first unless told otherwise.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(PlayPropAnimationAction))]
public class PlayPropAnimationAction : RoomAction
{
    public string? Name;
    public bool Looped;
    public bool ResetBeforePlaying = true;
}
