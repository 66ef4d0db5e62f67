/*
 * Compares the loudness of sounds within three kinds: music, events and things. Each clip passes
 * through two filters, and its loudest window gives one value in decibels. TooLoud then reports
 * the clips that lie more than 6 decibels above the middle value of their kind.
 */
using Engine.Audio;

namespace EndToEnd.Content;

/// <summary>Measures all sounds as radio stations do, in decibels by which an ear would order them.</summary>
public sealed class LoudnessTests
{
    private const double LongestEffect = 6;
    private const double MostAboveOthers = 6;
    /// <summary>
    /// Two fifths of a second in samples; at a rate of 48000 that would be 19200.
    /// </summary>
    private const int Window = AudioClip.Rate * 2 / 5;

    /// <summary>What the player is told of, what the things in a room do, and music.</summary>
    [Fact]
    public void No_sound_stands_far_above_the_others_of_its_kind()
    {
        var events = string.Concat(Repository.ContentFiles("config/Assets/AudioMapping").Select(file => File.ReadAllText(Path.Combine(Repository.ContentFolder, file))));
        // Length decides first, so a long clip is music even if an event names it. The quotation
        // marks in the search keep "sounds/a" from being found in "sounds/ab".
        var kinds = Repository.ContentFiles("sounds", ".json").Select(file => AudioClip.Load(Path.Combine(Repository.ContentFolder, file)))
            .GroupBy(clip => clip.Length > LongestEffect ? "music" : events.Contains($"\"sounds/{clip.Name}\"", StringComparison.Ordinal) ? "events" : "things");

        Assert.None(kinds.SelectMany(TooLoud));
    }

    private static IEnumerable<string> TooLoud(IEnumerable<AudioClip> kind)
    {
        var loudness = kind.ToDictionary(clip => clip.Name, LoudestMoment);
        // The middle of the sorted values, or the upper of the two middle ones: with four clips it
        // is the third. A group is never empty, so the element exists.
        var usual = loudness.Values.Order().ElementAt(loudness.Count / 2);
        return loudness.Where(clip => clip.Value > usual + MostAboveOthers).Select(clip => $"{clip.Key} has {clip.Value:0.0}, and most have {usual:0.0}");
    }

    private static double LoudestMoment(AudioClip clip)
    {
        // The ear hears high notes louder than low ones.
        var heard = Filter(Filter(clip.Samples, [1.53512486, -2.69169619, 1.19839281], [-1.69065929, 0.73248077]), [1, -2, 1], [-1.99004745, 0.99007225]);
        var (sum, loudest) = (0.0, 0.0);
        for (var i = 0; i < heard.Length; i++)
        {
            // A running sum of squares: each step adds the new sample and takes away the one that
            // leaves the window, which avoids summing each window afresh. A clip shorter than the
            // window is still divided by the full window, as if silence surrounded it.
            sum += (heard[i] * heard[i]) - (i < Window ? 0 : heard[i - Window] * heard[i - Window]);
            loudest = Math.Max(loudest, sum / Window);
        }

        // A silent clip gives negative infinity and so is never too loud. The subtracted constant
        // shifts all clips alike and does not affect their comparison.
        return (10 * Math.Log10(loudest)) - 0.691;
    }

    private static float[] Filter(float[] samples, double[] forward, double[] back)
    {
        var result = new float[samples.Length];
        // The last two inputs and outputs, taken as zero before the first sample. They stay in
        // double precision, and only the stored result is rounded to float.
        double in1 = 0, in2 = 0, out1 = 0, out2 = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var next = (forward[0] * samples[i]) + (forward[1] * in1) + (forward[2] * in2) - (back[0] * out1) - (back[1] * out2);
            (in2, in1, out2, out1) = (in1, samples[i], out1, next);
            result[i] = (float)next;
        }

        return result;
    }
}
