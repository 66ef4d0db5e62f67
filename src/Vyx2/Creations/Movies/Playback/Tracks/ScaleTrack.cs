/*
 * Scales an element from one size factor to another during a clip.
 */
using System.Numerics;

namespace Vyx2.Creations;

public sealed class ScaleTrack(ScaleTrackModel model) : VectorTrack<ScaleTrackModel>(model)
{
    protected override void Show(Vector3 value) => Element?.SetScale(value);
}
