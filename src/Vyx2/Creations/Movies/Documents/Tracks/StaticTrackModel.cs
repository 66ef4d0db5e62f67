namespace Vyx2.Creations;

/// <summary>A property that stays the same during a whole clip.</summary>
public abstract class StaticTrackModel<T> : TrackModel
{
    public T Value = default!;
}
