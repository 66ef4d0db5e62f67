/*
 * Moves an element during a clip, in coordinates relative to its parent.
 */
using System.Numerics;

namespace Vyx2.Creations;

public sealed class PositionTrack(PositionTrackModel model) : VectorTrack<PositionTrackModel>(model)
{
    protected override void Show(Vector3 value) => Element?.Transform.LocalPosition = value;
}
