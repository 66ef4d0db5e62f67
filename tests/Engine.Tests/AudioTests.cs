/*
 * Checks how sources keep time, how loud the mixer makes them and how sound data is decoded, with
 * no real audio device. At first the frames of the loop move a source's time; once HasDevice is
 * set, the tests take the device's place and draw stereo samples from Mix themselves. Steady makes
 * clips of the constant value 0.5, so a mixed sample shows the volume directly and a jump between
 * samples is a click.
 */
using System.Numerics;
using System.Text;
using Engine.Audio;

namespace Engine.Tests;

public sealed class AudioTests : IDisposable
{
    /// <summary>
    /// Music feeds into Master, so a change to Master is heard in Music too.
    /// </summary>
    private readonly Runtime runtime = new(new RuntimeOptions
    {
        SoundGroups = new Dictionary<string, string?> { ["Music"] = "Master", ["Master"] = null },
    });

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Without_a_device_sounds_pass_with_the_frames()
    {
        var source = Source(Steady(seconds: 1f));
        source.Play();
        runtime.Loop.Step(0.4);
        Assert.Equal(0.4, source.Time, 3);

        // Paused time does not count: after five seconds Play goes on from 0.4 instead of the
        // start.
        source.Pause();
        runtime.Loop.Step(5);
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.Equal(0.4, source.Time, 3);
        runtime.Loop.Step(0.5);
        Assert.True(source.IsPlaying);
        // 0.4, 0.5 and 0.2 add up to 1.1 seconds, past the end of the clip.
        runtime.Loop.Step(0.2);
        Assert.False(source.IsPlaying);

        source.IsLooping = true;
        source.Play();
        // One long step runs through the clip ten times and must keep the remainder of 0.25.
        runtime.Loop.Step(10.25);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.25, source.Time, 3);

        source.PlayOneShot(Steady(2f));
        source.Clip = null;
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_crowd_of_loud_sounds_neither_clips_nor_clicks()
    {
        runtime.Audio.HasDevice = true;
        var sources = Enumerable.Range(0, 20).Select(_ => Source(Steady(seconds: 0.5f))).ToList();
        var heard = new List<float>();

        // Some silence comes first, so that the start of the sounds is among the steps measured
        // below.
        Listen(0.02);
        sources.ForEach(source => source.Play());
        Listen(0.1);
        sources.ForEach(source => source.Stop());
        Listen(0.1);
        sources[0].Play();
        Listen(0.7);

        // Twenty sources of 0.5 would add up to 10, yet the peak must stay within 1 and still be
        // loud. The last source ends by itself after 0.5 of the 0.7 seconds, which leaves silence.
        Assert.InRange(heard.Max(), 0.9f, 1f);
        Assert.Equal(0f, heard[^1]);
        Assert.True(heard.Zip(heard.Skip(1), (a, b) => MathF.Abs(b - a)).Max() < 0.25f);

        void Listen(double seconds)
        {
            var stereo = new float[(int)(seconds * AudioClip.Rate) * 2];
            runtime.Audio.Mix(stereo);
            // Samples alternate between left and right. Left alone is kept, so that neighbours in
            // the list are neighbours in time.
            heard.AddRange(stereo.Where((_, i) => i % 2 == 0));
        }
    }

    [Fact]
    public void Groups_distance_and_whether_anybody_is_there_decide_how_loud_a_source_is()
    {
        runtime.Audio.HasDevice = true;
        new SceneObject("ear").AddComponent<AudioListener>();
        var source = Source(Steady(seconds: 60f));
        source.Group = runtime.Audio.FindGroup("Music");
        source.MinDistance = 60f;
        source.MaxDistance = 500f;
        source.Play();

        Assert.Equal(0.5f, Loudness(), 2);
        // The full name is needed because the local function Loudness hides the class. Halving
        // Master halves what Music passes on.
        runtime.Audio.FindGroup("Master")!.Decibels = Engine.Audio.Loudness.ToDecibels(0.5f);
        Assert.Equal(0.25f, Loudness(), 2);
        // Decibels stop at -80, and there the source is fully silent.
        source.Group!.Decibels = -200f;
        Assert.Equal((-80f, 0f), (source.Group.Decibels, Loudness()));

        source.Group = null;
        // Ten minutes without input silence the mix until the mouse moves. The clip of 60 seconds
        // outlasts this, since with a device frames no longer move its time.
        runtime.Loop.Step(600);
        runtime.Loop.Step(3);
        Assert.Equal((0f, false), (Loudness(), runtime.Audio.IsAudible));
        runtime.Input.FeedMouse(new Vector2(1f, 1f));
        Assert.Equal((0.5f, true), (Loudness(), runtime.Audio.IsAudible));

        source.Transform.Position = new Vector3(280f, 0f, 0f);
        Assert.Equal(0.5f, Loudness(), 2);
        source.SpatialBlend = 1f;
        // The volume falls evenly between the two distances: (500 - 280) / (500 - 60) is 0.5,
        // times the clip's 0.5. At a blend of 0, just before, distance did not matter.
        Assert.Equal(0.25f, Loudness(), 2);
        source.Transform.Position = new Vector3(0f, 501f, 0f);
        Assert.Equal(0f, Loudness(), 2);

        float Loudness()
        {
            runtime.Loop.Step(0.01);
            var stereo = new float[4096];
            runtime.Audio.Mix(stereo);
            // Reads the end of the block, as the volume may still be gliding at its start.
            return stereo[^1];
        }
    }

    [Fact]
    public void A_recorded_sound_comes_in_at_the_rate_of_the_mixer()
    {
        // The "junk" chunk holds one byte and a filler, since chunks begin at even places; a
        // reader that forgets the filler misses "fmt ". The data is 2400 samples at 24000 a
        // second, 0.1 seconds, each 0x4000 of 0x8000, which is 0.5.
        byte[] wave = [
            .. "RIFF"u8, 0, 0, 0, 0, .. "WAVE"u8, .. "junk"u8, 1, 0, 0, 0, 9, 0,
            .. "fmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, .. BitConverter.GetBytes(24000), .. BitConverter.GetBytes(48000), 2, 0, 16, 0,
            .. "data"u8, .. BitConverter.GetBytes(4800), .. Enumerable.Repeat<byte[]>([0, 0x40], 2400).SelectMany(sample => sample),
        ];

        var clip = AudioClip.Decode(wave, "beep");

        Assert.Equal(0.1, clip.Length, 4);
        Assert.Equal(0.5f, clip.Samples[1000]);
        // Thirty bytes end right after the size of "fmt ", before its content.
        Assert.Contains("beep", Assert.Throws<InvalidDataException>(() => AudioClip.Decode(wave[..30], "beep")).Message);
    }

    [Fact]
    public void A_written_sound_plays_its_notes()
    {
        var clip = Written("""{ "voices": [ { "wave": "sine", "notes": "A4:0.5 - A3", "tempo": 120, "release": 0.01, "volume": 1 } ] }""");

        // At tempo 120 a beat lasts 0.5 seconds: half a beat of A4, a beat of rest and a beat of
        // A3 make 1.25. 440 Hz for 0.25 seconds and 220 Hz for 0.5 both give 110 waves.
        Assert.Equal(1.25, clip.Length, 3);
        Assert.Equal(110, Waves(clip, 0, 0.25));
        Assert.Equal(0, Waves(clip, 0.26, 0.74));
        Assert.Equal(110, Waves(clip, 0.75, 1.25));
        foreach (var damaged in new[] { "{", "", """{ "voices": [ { "notes": "H4" } ] }""", """{ "noise": 1 }""" })
            Assert.Throws<InvalidDataException>(() => Written(damaged));

        static AudioClip Written(string json) => AudioClip.Decode(Encoding.UTF8.GetBytes(json), "tune");

        static int Waves(AudioClip clip, double from, double to)
        {
            var part = clip.Samples[(int)(from * AudioClip.Rate)..(int)(to * AudioClip.Rate)];
            // Each wave rises through zero once, so counting the rises counts the waves.
            return part.Zip(part.Skip(1)).Count(pair => pair.First <= 0f && pair.Second > 0f);
        }
    }

    private static AudioClip Steady(float seconds) => new([.. Enumerable.Repeat(0.5f, (int)(seconds * AudioClip.Rate))]);

    private static AudioSource Source(AudioClip clip)
    {
        var source = new SceneObject("source").AddComponent<AudioSource>();
        source.Clip = clip;
        return source;
    }
}
