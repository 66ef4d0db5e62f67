namespace Vyx2.Creations;

/// <summary>Changes one property of an element while a clip plays.</summary>
public abstract class Track
{
    /// <summary>The element to which the track applies; null if the movie no longer has it.</summary>
    public UGCElement? Element
    {
        get => field.OrNull();
        set;
    }

    public abstract int ElementId { get; }

    /// <param name="duration">The clip's duration in seconds.</param>
    public abstract void Play(float duration);

    /// <summary>Stops the change. The element keeps its current state.</summary>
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
