using System.Text;
using Newtonsoft.Json;

namespace Engine.Audio;

/// <summary>
/// A sound written as notes instead of recorded: voices that play at the same time.
/// <code>{ "voices": [ { "wave": "triangle", "notes": "C5:0.1 E5:0.1 G5:0.3", "volume": 0.5 } ] }</code>
/// </summary>
public sealed class SoundRecipe
{
    private const double LongestSeconds = 600;

    public List<SoundVoice> Voices { get; init; } = [];

    public float Volume { get; init; } = 1f;

    public static SoundRecipe Parse(byte[] json) =>
        JsonConvert.DeserializeObject<SoundRecipe>(Encoding.UTF8.GetString(json), new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error })
        ?? throw new InvalidDataException("the file is empty");

    public AudioClip Render(string name = "")
    {
        var parts = Voices.ConvertAll(voice => (Voice: voice, Notes: voice.ReadNotes()));
        var seconds = parts.Count == 0 ? 0 : parts.Max(part => part.Voice.Start + part.Notes.Sum(note => note.Seconds));
        if (seconds > LongestSeconds)
            throw new InvalidDataException($"it would last {seconds:0} seconds");

        var samples = new float[(int)Math.Ceiling(seconds * AudioClip.Rate)];
        foreach (var (voice, notes) in parts)
            voice.Render(notes, samples, Volume);
        return new AudioClip(samples, 1, name);
    }
}
