/*
 * Checks AudioManager against a real scene and mixer but with assets held in memory. The tests
 * start sounds, let script time pass and then look at three things: the sources that are playing,
 * the assets still in use and the Stopped events. Setting IsSlow on the assets holds loads back
 * until Deliver, which opens the gap between asking for a sound and hearing it.
 */
using Engine.Audio;
using Zephra.Assets;

namespace Zephra.Tests.Assets;

public sealed class AudioManagerTests : IDisposable
{
    /// <summary>
    /// Each group names its parent, and Master with null is the root.
    /// </summary>
    private readonly Runtime runtime = new(new RuntimeOptions
    {
        SoundGroups = new Dictionary<string, string?> { ["Master"] = null, ["Sfx"] = "Master", ["Ambient"] = "Master" },
    });

    private readonly AssetsInMemory assets = new();
    private readonly AudioManager audio = new();

    public AudioManagerTests()
    {
        new SceneObject("behaviours").AddComponent<BehaviourManager>();
        audio.Initialize(assets);
        // Ten seconds outlast the waits in these tests, so none of these clips ends by itself.
        foreach (var name in (string[])["song", "other song", "bell"])
            assets.Assets[name] = Clip(name, 10f);
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Music_that_fades_out_before_it_has_loaded_never_begins()
    {
        assets.IsSlow = true;
        var stopped = 0;
        audio.PlayAmbientSound("song", 1f, 1f).Stopped += _ => stopped++;
        // Replaces the first song while both are still loading. The first must report its end once
        // and give its asset back, although that arrives later.
        var second = audio.PlayAmbientSound("other song", 1f, 1f);
        assets.Deliver();

        Assert.Equal(1, stopped);
        Assert.Equal(["other song"], Heard());
        Assert.Equal(["other song"], assets.InUse);
        // Asking for the song that is already playing returns the same sound instead of starting a
        // second one.
        Assert.Same(second, audio.PlayAmbientSound("other song", 0.2f, 1f));
    }

    [Fact]
    public void Music_fades_from_one_song_to_the_next()
    {
        var first = audio.PlayAmbientSound("song", 0.8f, 0f);
        var stopped = 0;
        first.Stopped += _ => stopped++;
        audio.PlayAmbientSound("other song", 0.8f, 1f);
        Script.RunSeconds(0.5);

        // Halfway through the one-second fade both songs are at half of 0.8. The tolerance allows
        // for time passing in whole frames.
        Assert.Equal([0.4f, 0.4f], Sources().Select(source => source.Volume), (a, b) => Math.Abs(a - b) < 0.05f);
        // 0.5 + 0.6 = 1.1 seconds, just past the end of the fade.
        Script.RunSeconds(0.6);
        Assert.Equal((1, "other song", 0.8f), (stopped, Heard().Single(), Sources().Single().Volume));

        // A fade of zero stops at once; no frame has to run before the checks.
        audio.StopAmbientSound(0f);
        Assert.Empty(Heard());
        Assert.Empty(assets.InUse);
    }

    [Fact]
    public void Equal_sounds_that_begin_together_are_no_louder_than_one()
    {
        var samples = new float[AudioClip.Rate];
        Array.Fill(samples, 0.1f);
        assets.Assets["applause"] = new AudioClip(samples, 1, "applause");
        new SceneObject("ears").AddComponent<AudioListener>();
        runtime.Audio.HasDevice = true;

        // Four plain copies would add up to 0.4, but the mix must stay at the 0.1 of a single one.
        for (var podium = 0; podium < 4; podium++)
            audio.PlaySound("applause");
        Script.RunFrames();
        var heard = new float[2000];
        runtime.Audio.Mix(heard);
        Assert.Equal(0.1f, heard[^1], 0.02f);
    }

    [Fact]
    public void Music_that_could_not_be_loaded_is_tried_again()
    {
        ConsoleInMemory.Install();
        audio.PlayAmbientSound("new song", 1f, 0f);
        // The clip is added only after the first request failed. The second must load again and
        // not take the failed sound for the current song.
        assets.Assets["new song"] = Clip("new song", 1f);
        audio.PlayAmbientSound("new song", 1f, 0f);

        Assert.Equal(["new song"], Heard());
    }

    [Fact]
    public void A_loading_sound_begins_as_it_was_told_meanwhile()
    {
        assets.IsSlow = true;
        var sound = audio.PlaySound("song", new SceneObject("radio"), AudioConfig.LoopedSound);
        // There is no clip yet, so volume and time have to be remembered and applied on delivery.
        sound.SetVolume(0.3f);
        sound.SetTime(4f);
        assets.Deliver();

        Assert.Equal((0.3f, 4.0), (Sources().Single().Volume, Sources().Single().Time));
    }

    [Fact]
    public void A_source_is_used_again_and_keeps_no_fade_of_the_sound_before()
    {
        var radio = new SceneObject("radio");
        var fading = new AudioConfig(AudioPlayMode.Loop, MixerGroupType.Default, 1f, fadeInDuration: 3f);
        audio.PlaySound("song", radio, fading).Dispose();
        audio.PlaySound("other song", radio, AudioConfig.LoopedSound).SetVolume(0.5f);
        // One second lies within the three-second fade of the disposed sound, which would move the
        // volume away from 0.5 if it still ran.
        Script.RunSeconds(1);

        Assert.Equal(0.5f, Assert.Single(radio.GetAll<AudioSource>()).Volume);
    }

    [Fact]
    public void Single_sounds_share_a_source_and_tell_when_they_are_over()
    {
        var door = new SceneObject("door");
        var over = new List<string>();
        foreach (var (name, seconds) in new[] { ("knock", 1f), ("creak", 2f) })
            audio.PlaySound(Clip(name, seconds), door).Stopped += sound => over.Add(sound.Name);
        // The bell is ended at once on the same source and must not cut off the other two.
        audio.PlaySound("bell", door).FadeOut(0f);

        Assert.Single(door.GetAll<AudioSource>());
        // After 1.1 seconds only the one-second knock is over; after 2.1 the creak is too,
        // although both use one source.
        Script.RunSeconds(1.1);
        Assert.Equal(["knock"], over);
        Script.RunSeconds(1);
        Assert.Equal(["knock", "creak"], over);
        Assert.Empty(assets.InUse);
    }

    [Fact]
    public void What_cannot_be_heard_is_silent_and_harmless()
    {
        ConsoleInMemory.Install();
        var asleep = new SceneObject("asleep", active: false);
        // An inactive object still yields a usable sound, so callers need no check before they use
        // it.
        var sound = audio.PlaySound("song", asleep);
        sound.SetVolume(1f);
        sound.FadeOut(0f);
        Assert.Equal("song", sound.Name);

        var gone = new SceneObject("gone");
        sound = audio.PlaySound("song", gone, AudioConfig.LoopedSound);
        // The object goes while its loop plays. Later calls on the sound must be harmless, and its
        // asset must be released.
        gone.DestroyNow();
        sound.SetVolume(1f);
        sound.FadeOut(1f);
        Assert.Empty(assets.InUse);

        audio.PlayAmbientSound("song", 1f, 0f);
        audio.Reset();
        Assert.Empty(Heard());
        // After a reset, playing still returns a sound, only one without a clip; initialising
        // again restores normal playback.
        Assert.Null(audio.PlaySound("song").Clip);
        audio.Initialize(assets);
        Assert.NotNull(audio.PlaySound("song").Clip);
    }

    [Fact]
    public void Volumes_of_groups_are_decibels_in_the_mixer()
    {
        var controls = AudioControls.Instance;
        // Decibels are 20 times the base-10 logarithm of the volume, so 0.5 gives -6.02. Zero is
        // held at -80, and 20, which would give 26.02, at 20.
        foreach (var (volume, decibels) in new[] { (0.5f, -6.02f), (0f, -80f), (20f, 20f), (1f, 0f) })
        {
            controls.SetVolume(MixerGroupType.Ambient, volume);
            Assert.Equal(decibels, runtime.Audio.FindGroup("Ambient")!.Decibels, 2);
        }

        AudioControls.CreateInstance(runtime.Audio.FindGroup("Sfx"));
        // The new controls are built on Sfx, and Ambient does not lie beneath it, so its volume
        // reads 0 although it was just set to 1.
        Assert.Equal((1f, 0f), (AudioControls.Instance.GetVolume(null), AudioControls.Instance.GetVolume(MixerGroupType.Ambient)));
    }

    private static AudioClip Clip(string name, float seconds) => new(new float[(int)(seconds * AudioClip.Rate)], 1, name);

    /// <summary>
    /// Leaves out sources that are idle, so a stopped sound disappears from here even if its source
    /// remains.
    /// </summary>
    private static List<AudioSource> Sources() => App.Scenes.FindAll<AudioSource>().FindAll(source => source.IsPlaying);

    private static IEnumerable<string> Heard() => Sources().Select(source => source.Clip!.Name);
}
