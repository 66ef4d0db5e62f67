/*
 * Supplies the comparison and the tween for tracks of vectors, while subclasses decide what Show
 * changes.
 */
using System.Numerics;
using Engine.Tweens;

namespace Vyx2.Creations;

public abstract class VectorTrack<T>(T model) : TweenedTrack<T, Vector3>(model)
    where T : TrackModel<Vector3>
{
    /// <summary>
    /// The distance is squared, so 0.0001 stands for 0.01 units.
    /// </summary>
    protected override bool Differ(Vector3 start, Vector3 end) => Vector3.DistanceSquared(start, end) > 0.0001f;

    protected override Tween Begin(Vector3 start, Vector3 end, float duration) => App.Tweens.To(() => start, Show, end, duration).From(start);
}
