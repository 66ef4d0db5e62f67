using System.Numerics;

namespace Engine.Audio;

/// <summary>Plays a clip from the position of its object, and any number of short sounds at the same time.</summary>
public sealed class AudioSource : Component
{
    private readonly List<Voice> oneShots = [];
    private AudioClip? clip;
    private Voice? voice;
    private bool isLooping;
    private double startTime;

    /// <summary>The clip to play. Changing it stops the one that is playing.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (value == clip)
                return;

            Stop();
            clip = value;
        }
    }

    public float Volume { get; set; } = 1f;

    public bool IsLooping
    {
        get => isLooping;
        set
        {
            isLooping = value;
            if (voice is not null)
                voice.IsLooping = value;
        }
    }

    /// <summary>The mixer group whose volume also applies to this source; null for none.</summary>
    public MixerGroup? Group { get; set; }

    /// <summary>
    /// How much the distance to the listener matters: at 0 the source is equally loud everywhere,
    /// at 1 it fades fully with the distance.
    /// </summary>
    public float SpatialBlend { get; set; }

    /// <summary>The distance up to which the source is at full volume.</summary>
    public float MinDistance { get; set; } = 1f;

    /// <summary>The distance from which on the source is silent, if <see cref="SpatialBlend"/> is 1.</summary>
    public float MaxDistance { get; set; } = 500f;

    public bool IsPlaying => voice is { IsOver: false } || oneShots.Exists(static shot => !shot.IsOver);

    /// <summary>The playback position in the clip, in seconds.</summary>
    [NotAuthored]
    public double Time
    {
        get => voice is { IsOver: false } ? voice.Time : startTime;
        set
        {
            startTime = Math.Clamp(value, 0, clip.IsAlive() ? clip.Length : 0);
            if (voice is { IsOver: false })
                Play();
        }
    }

    internal bool IsAudible { get; private set; }

    private float Loudness
    {
        get
        {
            var loudness = Volume * (Group?.Gain ?? 1f) * App.Audio.Volume;
            if (SpatialBlend <= 0f || App.Audio.Listener is not { } listener)
                return loudness;

            var distance = Vector3.Distance(Transform.Position, listener.Transform.Position);
            var heard = 1f - Maths.Clamp01((distance - MinDistance) / Math.Max(1e-4f, MaxDistance - MinDistance));
            return loudness * float.Lerp(1f, heard, Maths.Clamp01(SpatialBlend));
        }
    }

    /// <summary>Starts the clip, or continues it after a pause. A disabled source stays silent.</summary>
    public void Play()
    {
        voice?.Stop();
        voice = null;
        if (!clip.IsAlive() || !IsActiveAndEnabled)
            return;

        voice = Start(clip, startTime, 1f);
        voice.IsLooping = isLooping;
        startTime = 0;
    }

    public void Pause()
    {
        if (voice is not { IsOver: false } playing)
            return;

        startTime = playing.Time;
        playing.Stop();
        voice = null;
    }

    public void Stop()
    {
        startTime = 0;
        voice?.Stop();
        voice = null;
        foreach (var shot in oneShots)
            shot.Stop();
        oneShots.Clear();
    }

    /// <summary>Plays a sound in addition to all others. Later changes of the source's volume apply to it too.</summary>
    public void PlayOneShot(AudioClip? sound, float volume = 1f)
    {
        if (sound.IsAlive() && IsActiveAndEnabled)
            oneShots.Add(Start(sound, 0, volume));
    }

    /// <summary>Updates the loudness of the playing sounds; returns false if none is left.</summary>
    internal bool UpdateVoices()
    {
        oneShots.RemoveAll(static shot => shot.IsOver);
        if (voice is { IsOver: true })
            voice = null;
        if (voice is null && oneShots.Count == 0)
            return false;

        var loudness = Loudness;
        IsAudible = loudness > 0f;
        if (voice is not null)
            voice.Gain = loudness * voice.Volume;
        foreach (var shot in oneShots)
            shot.Gain = loudness * shot.Volume;
        return true;
    }

    protected override void OnDisabled() => Stop();

    private Voice Start(AudioClip sound, double time, float volume)
    {
        var started = new Voice(sound, (int)(time * AudioClip.Rate), volume, Loudness * volume);
        App.Audio.Start(this, started);
        return started;
    }
}
