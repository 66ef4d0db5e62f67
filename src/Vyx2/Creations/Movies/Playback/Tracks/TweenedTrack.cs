using Engine.Tweens;

namespace Vyx2.Creations;

/// <summary>Changes a property gradually from its value at the clip's start to that at its end. If both are equal, no tween is created.</summary>
public abstract class TweenedTrack<TModel, TValue>(TModel model) : Track<TModel>(model)
    where TModel : TrackModel<TValue>
{
    private Tween? tween;

    private TModel Way => GetTypedModel();

    public override void Play(float duration)
    {
        Stop();
        if (Differ(Way.Start, Way.End))
            tween = Begin(Way.Start, Way.End, duration).SetTarget(Element!).SetEase(Way.Ease);
        else
            GoToStart();
    }

    public override void Stop()
    {
        tween?.Kill();
        tween = null;
    }

    public override void GoToStart() => Show(Way.Start);

    public override void GoToEnd() => Show(Way.End);

    protected override void PauseTweening() => tween?.Pause();

    protected override void ResumeTweening() => tween?.Play();

    protected abstract bool Differ(TValue start, TValue end);

    protected abstract void Show(TValue value);

    /// <summary>Creates the tween, which must show the start value at once.</summary>
    protected abstract Tween Begin(TValue start, TValue end, float duration);
}
