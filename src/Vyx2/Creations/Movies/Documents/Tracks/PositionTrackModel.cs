/*
 * Stores an element's position at the start and end of a clip.
 */
using System.Numerics;

namespace Vyx2.Creations;

public sealed class PositionTrackModel : TrackModel<Vector3>
{
    public override void ShowStartIn(UGCElementModel element) => element.Position = Start;
}
