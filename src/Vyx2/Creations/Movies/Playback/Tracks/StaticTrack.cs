namespace Vyx2.Creations;

/// <summary>Sets its value once, when the clip begins. Other tracks may change the same element afterwards.</summary>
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
