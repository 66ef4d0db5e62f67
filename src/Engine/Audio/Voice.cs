namespace Engine.Audio;

/// <summary>
/// One playing clip in the mixer. The main thread sets volume and looping; the mixing thread
/// advances the position. To jump in time, a new voice is started while the old one fades out.
/// </summary>
internal sealed class Voice(AudioClip clip, int start, float volume, float gain)
{
    /// <summary>The most that the volume may change from one sample to the next; a faster change would be heard as a click.</summary>
    private const float SteepestFade = 1f / 96f;

    private readonly float[] samples = clip.Samples;
    private readonly int channels = clip.Channels;
    private readonly int frameCount = clip.FrameCount;
    private volatile int position = start;
    private volatile float gain = gain;
    private volatile bool isLooping;
    private volatile bool isStopped;
    private volatile bool hasEnded;
    private float presentGain;

    /// <summary>The volume that the voice was started with, without those of the source, its groups and the distance.</summary>
    public float Volume => volume;

    public bool IsOver => isStopped || hasEnded;

    public double Time => (double)position / AudioClip.Rate;

    public float Gain
    {
        set => gain = value;
    }

    public bool IsLooping
    {
        set => isLooping = value;
    }

    public void Stop() => isStopped = true;

    /// <summary>Adds the next samples to a stereo buffer; returns false if nothing is left to play.</summary>
    public bool MixInto(Span<float> stereo)
    {
        var target = isStopped ? 0f : gain;
        var at = position;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            if (!Wrap(ref at) || (isStopped && presentGain <= 0f))
            {
                hasEnded = true;
                break;
            }

            presentGain += Math.Clamp(target - presentGain, -SteepestFade, SteepestFade);
            var loudness = isLooping ? presentGain : presentGain * MathF.Min(1f, (frameCount - at) * SteepestFade);
            var first = at * channels;
            stereo[i] += samples[first] * loudness;
            stereo[i + 1] += samples[channels > 1 ? first + 1 : first] * loudness;
            at++;
        }

        position = Math.Min(at, frameCount);
        return !hasEnded;
    }

    /// <summary>Advances the position without playing; returns false if nothing is left to play.</summary>
    public bool Skip(int frames)
    {
        var at = (long)position + frames;
        if (isLooping && frameCount > 0)
            at %= frameCount;
        hasEnded = isStopped || at >= frameCount;
        position = (int)Math.Min(at, frameCount);
        return !hasEnded;
    }

    private bool Wrap(ref int at)
    {
        if (at < frameCount)
            return true;

        at = 0;
        return isLooping && frameCount > 0;
    }
}
