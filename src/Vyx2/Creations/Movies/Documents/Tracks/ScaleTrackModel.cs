/*
 * Stores an element's scale at the start and end of a clip.
 */
using System.Numerics;

namespace Vyx2.Creations;

public sealed class ScaleTrackModel : TrackModel<Vector3>
{
    public override void ShowStartIn(UGCElementModel element) => element.Scale = Start;
}
