namespace Vyx2.Creations;

/// <summary>A quality that a whole clip keeps.</summary>
public abstract class StaticTrackModel<T> : TrackModel
{
    public T Value = default!;
}
