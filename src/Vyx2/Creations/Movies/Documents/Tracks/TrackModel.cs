using Engine.Tweens;

namespace Vyx2.Creations;

/// <summary>Stores one property of an element during one clip, such as its position.</summary>
public abstract class TrackModel
{
    public int ElementId;

    /// <summary>Creates a track for the next clip that continues this one. It does not belong to an element yet.</summary>
    public virtual TrackModel CreateNext()
    {
        var next = (TrackModel)MemberwiseClone();
        next.ElementId = 0;
        return next;
    }

    /// <summary>Gives an element's model the value that this track has when the clip begins.</summary>
    public virtual void ShowStartIn(UGCElementModel element)
    {
    }
}

/// <summary>A property that can change gradually during a clip. If start and end are equal, it stays the same.</summary>
public abstract class TrackModel<T> : TrackModel
{
    public T Start = default!;
    public T End = default!;
    public Ease Ease = Ease.Linear;

    public override TrackModel CreateNext()
    {
        var next = (TrackModel<T>)base.CreateNext();
        next.Start = End;
        return next;
    }
}
