namespace Engine.Audio;

/// <summary>A sound that <see cref="AudioSource"/>s can play, decoded in memory.</summary>
public sealed class AudioClip : EngineObject
{
    public const int Rate = 48000;

    /// <param name="samples">Values between -1 and 1, with the channels interleaved.</param>
    public AudioClip(float[] samples, int channels = 1, string name = "")
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(channels, 1);
        Name = name;
        Samples = samples;
        Channels = channels;
    }

    public int Channels { get; }

    /// <summary>The length in seconds.</summary>
    public double Length => (double)FrameCount / Rate;

    internal float[] Samples { get; private set; }

    /// <summary>The number of samples per channel.</summary>
    internal int FrameCount => Samples.Length / Channels;

    /// <summary>Reads a WAV file or a sound written as JSON; see <see cref="SoundRecipe"/>.</summary>
    public static AudioClip Load(string path) =>
        Decode(File.ReadAllBytes(path), Path.GetFileNameWithoutExtension(path));

    public static AudioClip Decode(byte[] content, string name = "")
    {
        try
        {
            return content.AsSpan().StartsWith("RIFF"u8) ? WaveFile.Read(content, name) : Render(content, name);
        }
        catch (Exception e) when (e is InvalidDataException or Newtonsoft.Json.JsonException)
        {
            throw new InvalidDataException($"The sound \"{name}\" is damaged: {e.Message}", e);
        }
    }

    protected override void Release() => Samples = [];

    private static AudioClip Render(byte[] recipe, string name) => DecodedContent.Shared is { } shared
        ? new AudioClip(shared.Sound(recipe, () => SoundRecipe.Parse(recipe).Render(name).Samples), 1, name)
        : SoundRecipe.Parse(recipe).Render(name);
}
