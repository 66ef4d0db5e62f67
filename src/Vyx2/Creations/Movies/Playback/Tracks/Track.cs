namespace Vyx2.Creations;

/// <summary>Shows one quality of an element while its clip plays.</summary>
public abstract class Track
{
    /// <summary>Null where the movie has no such element any more.</summary>
    public UGCElement? Element
    {
        get => field.OrNull();
        set;
    }

    public abstract int ElementId { get; }

    /// <param name="duration">In seconds.</param>
    public abstract void Play(float duration);

    /// <summary>Leaves the element where it is.</summary>
    public abstract void Stop();

    public abstract void GoToStart();

    public abstract void GoToEnd();

    public abstract TrackModel GetModel();

    public void Pause()
    {
        (Element as IPausable)?.Pause();
        PauseTweening();
    }

    public void Resume()
    {
        (Element as IPausable)?.Resume();
        ResumeTweening();
    }

    protected abstract void PauseTweening();

    protected abstract void ResumeTweening();
}

public abstract class Track<T>(T model) : Track
    where T : TrackModel
{
    public override int ElementId => model.ElementId;

    public override TrackModel GetModel() => model;

    public T GetTypedModel() => model;
}
