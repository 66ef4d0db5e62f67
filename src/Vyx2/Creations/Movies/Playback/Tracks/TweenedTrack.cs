using Engine.Tweens;

namespace Vyx2.Creations;

/// <summary>Brings an element from the clip's start to its end, and costs nothing where both are the same.</summary>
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

    /// <summary>The tween shows its start at once.</summary>
    protected abstract Tween Begin(TValue start, TValue end, float duration);
}
