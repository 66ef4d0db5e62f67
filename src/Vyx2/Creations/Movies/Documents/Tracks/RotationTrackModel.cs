/*
 * Stores an element's rotation at the start and end of a clip.
 */
using System.Numerics;

namespace Vyx2.Creations;

public sealed class RotationTrackModel : TrackModel<Quaternion>
{
    public override void ShowStartIn(UGCElementModel element) => element.Rotation = Start;
}
