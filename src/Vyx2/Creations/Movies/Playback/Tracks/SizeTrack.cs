/*
 * Resizes an element during a clip; elements that are not resizable stay unchanged.
 */
using System.Numerics;

namespace Vyx2.Creations;

public sealed class SizeTrack(SizeTrackModel model) : VectorTrack<SizeTrackModel>(model)
{
    protected override void Show(Vector3 value) => (Element as IResizable)?.SetSize(value);
}
