using System.Globalization;

namespace Engine.Audio;

/// <summary>One voice of a written sound. It plays its notes one after another with the same kind of wave.</summary>
public sealed class SoundVoice
{
    private const int MostOvertones = 16;
    private const double HighestOvertone = 18_000;

    public SoundWave Wave { get; init; }

    /// <summary>
    /// Notes with octave ("A4", "F#3"), frequencies ("880") or rests ("-"), separated by spaces.
    /// A colon and the length in beats may follow each; the default is one beat.
    /// </summary>
    public string Notes { get; init; } = "";

    /// <summary>Beats per minute. At the default of 60, the lengths of the notes are in seconds.</summary>
    public double Tempo { get; init; } = 60;

    /// <summary>Seconds of silence before the first note.</summary>
    public double Start { get; init; }

    public float Volume { get; init; } = 0.5f;

    /// <summary>Seconds in which a note rises to full volume.</summary>
    public double Attack { get; init; } = 0.004;

    /// <summary>Seconds in which a note fades out at its end; 0 fades it over its whole length, like a plucked string.</summary>
    public double Release { get; init; }

    /// <summary>Half-tones by which the pitch changes in the course of each note.</summary>
    public double Slide { get; init; }

    /// <summary>The frequency in hertz above which the sound is muffled; 0 for none.</summary>
    public double Cutoff { get; init; }

    internal List<(double Pitch, double Seconds)> ReadNotes()
    {
        if (Tempo <= 0 || Start < 0)
            throw new InvalidDataException("a voice needs a tempo above 0 and no start before 0");

        var notes = new List<(double, double)>();
        foreach (var word in Notes.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            var colon = word.IndexOf(':');
            var beats = 1.0;
            if (colon >= 0 && (!TryNumber(word[(colon + 1)..], out beats) || beats <= 0))
                throw new InvalidDataException($"\"{word}\" has no proper length");
            notes.Add((ReadPitch(colon < 0 ? word : word[..colon]), beats * 60 / Tempo));
        }

        return notes;
    }

    internal void Render(List<(double Pitch, double Seconds)> notes, float[] samples, float volume)
    {
        var at = Start;
        foreach (var (pitch, seconds) in notes)
        {
            // Rounding the start and end times instead of the lengths keeps several voices in step over a long tune.
            var from = (int)Math.Round(at * AudioClip.Rate);
            at += seconds;
            var to = Math.Min(samples.Length, (int)Math.Round(at * AudioClip.Rate));
            if (pitch > 0 && to > from)
                RenderNote(samples.AsSpan(from, to - from), pitch, volume * Volume);
        }
    }

    private static double ReadPitch(string text)
    {
        if (text == "-")
            return 0;
        if (TryNumber(text, out var frequency) && frequency is > 0 and < 20_000)
            return frequency;

        var step = text.Length > 0 ? "C D EF G A B".IndexOf(char.ToUpperInvariant(text[0])) : -1;
        var digits = text.Length > 1 && text[1] is '#' or 'b' ? 2 : 1;
        if (step < 0 || text[0] == ' ' || text.Length <= digits
            || !int.TryParse(text.AsSpan(digits), NumberStyles.None, CultureInfo.InvariantCulture, out var octave) || octave > 9)
            throw new InvalidDataException($"\"{text}\" is no note");

        if (digits == 2)
            step += text[1] == '#' ? 1 : -1;
        return 440 * Math.Pow(2, (step - 9) / 12.0 + octave - 4);
    }

    private static bool TryNumber(string text, out double number) =>
        double.TryParse(text, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out number);

    private void RenderNote(Span<float> samples, double pitch, float volume)
    {
        var table = Wave == SoundWave.Noise ? [] : OnePeriod(pitch);
        // The fixed seed makes the same recipe sound the same every time.
        var random = new Random(1);
        var muffling = Cutoff > 0 ? 1 - Math.Exp(-2 * Math.PI * Cutoff / AudioClip.Rate) : 1;
        var attack = Math.Max(1, Attack * AudioClip.Rate);
        var release = Release > 0 ? Math.Min(Release * AudioClip.Rate, samples.Length) : samples.Length;
        var pitchStep = Math.Pow(2, Slide / 12 / samples.Length);
        double phase = 0;
        double muffled = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var wave = Wave == SoundWave.Noise ? random.NextDouble() * 2 - 1 : table[(int)(phase * table.Length)];
            muffled += (wave - muffled) * muffling;
            phase += pitch / AudioClip.Rate;
            phase -= Math.Floor(phase);
            pitch *= pitchStep;

            var rise = Math.Min(1, i / attack);
            var fall = Math.Min(1, (samples.Length - i) / release);
            samples[i] += (float)(muffled * rise * fall * fall * volume);
        }
    }

    /// <summary>Builds one period of the wave from its audible overtones. Higher ones would be heard as wrong notes.</summary>
    private float[] OnePeriod(double pitch)
    {
        var period = new float[2048];
        var overtones = Wave == SoundWave.Sine ? 1 : Math.Clamp((int)(HighestOvertone / pitch), 1, MostOvertones);
        for (var overtone = 1; overtone <= overtones; overtone++)
        {
            var strength = Wave switch
            {
                SoundWave.Saw => 0.6 / overtone,
                _ when overtone % 2 == 0 => 0,
                SoundWave.Square => 0.8 / overtone,
                SoundWave.Triangle => (overtone % 4 == 1 ? 0.8 : -0.8) / (overtone * overtone),
                _ => 1,
            };
            for (var i = 0; strength != 0 && i < period.Length; i++)
                period[i] += (float)(strength * Math.Sin(2 * Math.PI * overtone * i / period.Length));
        }

        return period;
    }
}
