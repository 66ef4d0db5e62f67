using System.Collections.Concurrent;
using Engine.Input;

namespace Engine.Audio;

/// <summary>
/// Mixes all playing sounds into one stereo signal. A sound device fetches the signal from
/// its own thread; without a device the sounds still advance with the frames, but unheard.
/// </summary>
public sealed class AudioMixer
{
    /// <summary>
    /// Seconds without any move, click or key after which all sounds fade out. Nobody seems to listen, and most computers stay awake while something sounds.
    /// </summary>
    private const double LongestUnattended = 600;

    private const float FadeSeconds = 3;

    private readonly Clock clock;
    private readonly InputState input;
    private readonly Dictionary<string, MixerGroup> groups = [];
    private readonly List<AudioSource> sources = [];
    private readonly List<AudioListener> listeners = [];
    private readonly ConcurrentQueue<Voice> starting = new();
    private readonly Lock mixing = new();
    private readonly List<Voice> voices = [];
    private readonly Limiter limiter = new();
    private float[] stretch = new float[Limiter.StretchLength];
    private int taken = Limiter.StretchLength;
    private double unheardFrames;

    internal AudioMixer(Clock clock, InputState input, IReadOnlyDictionary<string, string?> groupParents)
    {
        (this.clock, this.input) = (clock, input);
        foreach (var name in groupParents.Keys)
            AddGroup(name, groupParents, depth: 0);
    }

    /// <summary>Whether a sound device fetches the mixed signal.</summary>
    public bool HasDevice { get; set; }

    /// <summary>Whether anything can be heard. Sounds without any volume do not count.</summary>
    public bool IsAudible { get; private set; }

    public IReadOnlyCollection<MixerGroup> Groups => groups.Values;

    /// <summary>The listener from which distances are measured; without one, distance makes no sound quieter.</summary>
    public AudioListener? Listener => listeners.Count > 0 ? listeners[^1] : null;

    /// <summary>The volume of everything, which falls when nobody is there.</summary>
    internal float Volume { get; private set; } = 1f;

    public MixerGroup? FindGroup(string name) => groups.GetValueOrDefault(name);

    /// <summary>Fills a buffer of interleaved stereo samples at <see cref="AudioClip.Rate"/>. Called by the device's thread.</summary>
    public void Mix(Span<float> stereo)
    {
        lock (mixing)
        {
            while (!stereo.IsEmpty)
            {
                if (taken == stretch.Length)
                    MixStretch();

                var count = Math.Min(stereo.Length, stretch.Length - taken);
                stretch.AsSpan(taken, count).CopyTo(stereo);
                taken += count;
                stereo = stereo[count..];
            }
        }
    }

    internal void Add(AudioListener listener) => listeners.Add(listener);

    internal void Remove(AudioListener listener) => listeners.Remove(listener);

    internal void Start(AudioSource source, Voice voice)
    {
        if (!sources.Contains(source))
            sources.Add(source);
        starting.Enqueue(voice);
    }

    /// <summary>Without a sound device, advances all sounds by the time since the last frame.</summary>
    internal void Advance()
    {
        if (HasDevice || (sources.Count == 0 && voices.Count == 0 && starting.IsEmpty))
            return;

        unheardFrames += clock.RealDeltaTime * AudioClip.Rate;
        var frames = (int)unheardFrames;
        unheardFrames -= frames;
        lock (mixing)
        {
            AddStarting();
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                if (!voices[i].Skip(frames))
                    voices.RemoveAt(i);
            }
        }
    }

    /// <summary>Updates the loudness of all playing sounds.</summary>
    internal void Update()
    {
        Volume = input.IdleTime < LongestUnattended ? 1f : MathF.Max(0f, Volume - clock.RealDeltaTime / FadeSeconds);
        IsAudible = false;
        for (var i = sources.Count - 1; i >= 0; i--)
        {
            if (!sources[i].UpdateVoices())
                sources.RemoveAt(i);
            else
                IsAudible |= sources[i].IsAudible;
        }
    }

    private void MixStretch()
    {
        AddStarting();
        Array.Clear(stretch);
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            if (!voices[i].MixInto(stretch))
                voices.RemoveAt(i);
        }

        limiter.Process(ref stretch);
        taken = 0;
    }

    private void AddStarting()
    {
        while (starting.TryDequeue(out var voice))
            voices.Add(voice);
    }

    private MixerGroup AddGroup(string name, IReadOnlyDictionary<string, string?> parents, int depth)
    {
        if (groups.TryGetValue(name, out var present))
            return present;
        if (depth > parents.Count)
            throw new ArgumentException($"The sound group \"{name}\" stands above itself.");

        var parentName = parents.GetValueOrDefault(name);
        var parent = parentName is null ? null : AddGroup(parentName, parents, depth + 1);
        return groups[name] = new MixerGroup(name, parent);
    }
}
