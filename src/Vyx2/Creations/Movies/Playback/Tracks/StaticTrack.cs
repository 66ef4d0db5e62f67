namespace Vyx2.Creations;

/// <summary>Shows its value at once and leaves it. What another track of the element shows later wins.</summary>
public abstract class StaticTrack<T>(T model) : Track<T>(model)
    where T : TrackModel
{
    public override void Play(float duration) => GoToStart();

    public override void Stop()
    {
    }

    public override void GoToEnd() => GoToStart();

    protected override void PauseTweening()
    {
    }

    protected override void ResumeTweening()
    {
    }
}
