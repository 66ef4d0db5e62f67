/*
 * Carries one sound from request to end. The constructors register it with its AudioBehavior, and
 * Start runs once the clip is there, either at once or from OnLoaded. A NoLoop sound goes to the
 * behavior's shared source and leaves the source field null; other modes take a source of their
 * own until Dispose gives it back. The behavior's Update calls lead to Stop, which tells the
 * receivers and then disposes.
 */
using Engine.Audio;
using Engine.Tweens;

namespace Zephra.Assets;

/// <summary>One sound of a scene object. It waits for its clip, plays once, and cannot be started again.</summary>
internal sealed class AudioInstance : IAudioInstance
{
    private readonly AudioBehavior behavior;
    private readonly AudioConfig config;
    private IAssetLoader<AudioClip>? loader;
    private AudioSource? source;
    private float volume;
    private float time;
    private float fade = 1f;
    /// <summary>
    /// Decides the end only for a NoLoop sound, which has no source of its own to ask.
    /// </summary>
    private double secondsPlayed;

    public AudioInstance(AudioClip clip, AudioBehavior behavior, AudioConfig config)
        : this(clip.Name, behavior, config) => Start(clip);

    public AudioInstance(string name, IAssetLoader<AudioClip> loader, AudioBehavior behavior, AudioConfig config)
        : this(name, behavior, config)
    {
        this.loader = loader;
        loader.Completed += OnLoaded;
    }

    private AudioInstance(string name, AudioBehavior behavior, AudioConfig config)
    {
        Name = name;
        this.behavior = behavior;
        this.config = config;
        volume = config.Volume;
        behavior.Add(this);
    }

    public event Action<IAudioInstance>? Stopped;

    public string Name { get; }

    public AudioClip? Clip { get; private set; }

    /// <summary>Whether the sound has ended, was disposed or could not be loaded.</summary>
    public bool IsOver { get; private set; }

    public void FadeOut(float fadeOutDuration)
    {
        // A NoLoop sound has a clip but no source, so with a positive duration neither branch
        // applies and it plays on.
        if (fadeOutDuration <= 0f || Clip is null)
            Stop();
        else if (source.IsAlive())
            Fade(0f, fadeOutDuration).OnComplete(Stop);
    }

    public void SetVolume(float volume)
    {
        this.volume = volume;
        ApplyVolume();
    }

    public void SetTime(float time)
    {
        // Kept even without a source, so that Start can apply it when the clip arrives later.
        this.time = time;
        if (source.IsAlive())
            source.Time = time;
    }

    public void Dispose()
    {
        if (IsOver)
            return;

        // Set before the clean-up, so that a second Dispose or a late OnLoaded returns early.
        IsOver = true;
        Stopped = null;
        behavior.Remove(this);
        if (source.IsAlive())
            AudioBehavior.Release(source);
        source = null;
        if (loader is { IsDone: false })
            Log.Warning($"Trying to play audio but it was disposed before loading '{Name}'");
        loader?.Dispose();
    }

    /// <summary>Called in each frame; stops the instance when its sound has reached the end.</summary>
    internal void Update(float seconds)
    {
        if (IsOver || Clip is null)
            return;

        secondsPlayed += seconds;
        // Without a source the time is summed: a clip of 2 seconds with frames of 0.5 ends at the
        // fourth update.
        if (source is null ? secondsPlayed >= Clip.Length : !source.IsAlive() || !source.IsPlaying)
            Stop();
    }

    private void OnLoaded(IAssetLoader<AudioClip> loaded)
    {
        if (IsOver)
            return;

        if (loaded.Result.IsAlive())
        {
            Start(loaded.Result);
            return;
        }

        Log.Warning($"Failed loading on audio: '{Name}'");
        Dispose();
    }

    private void Start(AudioClip clip)
    {
        Clip = clip;
        if (config.Mode == AudioPlayMode.NoLoop)
        {
            behavior.PlayOnce(clip, config);
            return;
        }

        source = behavior.TakeSource(config);
        source.Clip = clip;
        source.IsLooping = config.Mode == AudioPlayMode.Loop;
        source.Time = time;
        if (config.HasFadeIn)
        {
            fade = 0f;
            Fade(1f, config.FadeInDuration);
        }

        // Must come before Play: a reused source still has the last sound's volume, and a fade-in
        // has to begin silent.
        ApplyVolume();
        source.Play();
    }

    private void Stop()
    {
        // Taken and cleared first, so that a receiver that ends the sound again cannot raise the
        // event twice.
        var receivers = Stopped;
        Stopped = null;
        Receivers.Tell(receivers, receiver => receiver(this));
        Dispose();
    }

    /// <summary>Fades a factor that multiplies the volume, so that the volume itself can be set meanwhile.</summary>
    private ValueTween<float> Fade(float to, float seconds)
    {
        // Only one fade may drive the factor. The new one goes on from the present value: a
        // fade-out at factor 0.4 with volume 0.5 starts from 0.2. With the source as target,
        // AudioBehavior.Release ends the fade too.
        App.Tweens.Kill(source!);
        return App.Tweens.To(() => fade, SetFade, to, seconds).SetEase(Ease.InOutQuad).SetTarget(source!);
    }

    private void SetFade(float value)
    {
        fade = value;
        ApplyVolume();
    }

    private void ApplyVolume()
    {
        if (source.IsAlive())
            source.Volume = volume * fade;
    }
}
