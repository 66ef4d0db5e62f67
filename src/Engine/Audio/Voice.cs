namespace Engine.Audio;

/// <summary>
/// One clip on its way through the mixer. The program writes the wishes, the mixing thread the position; a jump in
/// time is a new voice, so that the old one can fade.
/// </summary>
internal sealed class Voice(AudioClip clip, int start, float volume, float gain)
{
    /// <summary>Loudness changes no faster than this from one sample to the next, or it would be heard as a click.</summary>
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

    /// <summary>The loudness that the voice was started with, before source, groups and distance.</summary>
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

    /// <summary>Adds the next moments to a stereo buffer; false when nothing is left to play.</summary>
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

    /// <summary>Lets time pass unheard.</summary>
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
