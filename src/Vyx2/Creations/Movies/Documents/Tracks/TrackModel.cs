using Engine.Tweens;

namespace Vyx2.Creations;

/// <summary>Says how one quality of an element is while a clip plays.</summary>
public abstract class TrackModel
{
    public int ElementId;

    /// <summary>The track with which the next clip goes on where this one ends. It belongs to no element yet.</summary>
    public virtual TrackModel CreateNext()
    {
        var next = (TrackModel)MemberwiseClone();
        next.ElementId = 0;
        return next;
    }

    /// <summary>Lets an element's model be as the element is when the clip begins.</summary>
    public virtual void ShowStartIn(UGCElementModel element)
    {
    }
}

/// <summary>A quality that changes in the course of a clip, or stays while start and end are the same.</summary>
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
