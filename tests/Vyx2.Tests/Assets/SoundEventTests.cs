/*
 * Tests how named sound events are read from a mapping table and played. The constructor writes
 * the sounds, the config that points to the table, and the table itself, in which only the first
 * "rally" is sound and the other entries are each damaged in their own way. The controller reads
 * these files, so they must exist before its first use. The tests then check the clip, volume and
 * group of what is played, and that a damaged entry does no harm to the rest.
 */
using Engine.Audio;
using Vyx2.Assets;
using Vyx2.Rooms;
using Zephra.Assets;

namespace Vyx2.Tests.Assets;

public sealed class SoundEventTests : IDisposable
{
    private readonly TemporaryContent content = new(GameOptions.WithGameNames);

    public SoundEventTests()
    {
        foreach (var sound in (string[])["ping", "pong"])
            content.Write($"sounds/{sound}.json", """{ "voices": [ { "notes": "A4" } ] }""");
        // The text breaks off in the middle, so this file exists but cannot be parsed, unlike
        // "pang", which does not exist at all.
        content.Write("sounds/crack.json", """{ "voices": """);
        content.Write("config/AudioMapping/AudioMappingControllerConfig.json", """
            { "type": "AudioMappingControllerConfig", "fields": { "AudioMappingConfigs": ["config/AudioMapping/Table"] } }
            """);
        // Groups may be given by number or by name, and the first two entries have one that is not
        // known. "no clip" has one good clip beside an empty one, and the last entry repeats the
        // name "rally".
        content.Write("config/AudioMapping/Table.json", """
            { "type": "AudioMappingConfig", "fields": { "AudioMappings": [
                { "EventName": "unknown group", "MixerGroup": 99, "AudioClips": [{ "AudioClip": "sounds/ping" }] },
                { "EventName": "misspelt group", "MixerGroup": "ChatRom", "AudioClips": [{ "AudioClip": "sounds/ping" }] },
                { "EventName": "missing clip", "AudioClips": [{ "AudioClip": "sounds/pang" }] },
                { "EventName": "damaged clip", "AudioClips": [{ "AudioClip": "sounds/crack" }] },
                { "EventName": "no clip", "AudioClips": [{ "AudioClip": "sounds/ping" }, {}] },
                { "EventName": "rally", "MixerGroup": 5, "Volume": 0.8, "AudioClips": [{ "AudioClip": "sounds/ping", "Volume": 0.5 }, { "AudioClip": "sounds/pong", "Volume": 0.5 }] },
                { "EventName": "rally", "AudioClips": [{ "AudioClip": "sounds/ping" }] } ] } }
            """);
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void An_event_plays_one_of_its_clips_in_its_group()
    {
        ConsoleInMemory.Install();
        var audio = new AudioManager();
        audio.Initialize(new AssetsInMemory());
        Managers.AudioManager = audio;

        var table = new SceneObject("table");
        // The source is put on the given parent, where the test finds it.
        using var sound = AudioMappingController.Instance.PlaySound("rally", loop: true, volumeMultiplier: 2f, parent: table);
        var source = table.Get<AudioSource>()!;

        // The volumes are multiplied: 0.8 of the event, 0.5 of either clip and the multiplier 2
        // give 0.8. Both clips have the same volume, so the random choice does not matter. Group 5
        // is the one named "ChatRoom".
        Assert.Equal((true, 0.8f, "ChatRoom"), (source.IsPlaying, source.Volume, source.Group?.Name));
        // The clip is chosen at random, and 50 draws make it all but certain that both turn up. It
        // also shows that the second "rally", which has only "ping", did not replace the first.
        Assert.Equal(["ping", "pong"], Enumerable.Range(0, 50).Select(_ => AudioMappingController.Instance.GetClip("rally")!.Name).Distinct().Order());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_thing_of_a_room_is_as_loud_as_it_says(bool looped)
    {
        var audio = new AudioManager();
        audio.Initialize(new AssetsInMemory());
        Managers.AudioManager = audio;
        var bell = new SceneObject("bell");
        // Kept inactive until clip, loop and volume are set, so that the component does not start
        // without them.
        bell.SetActive(false);
        var sound = bell.AddComponent<PlaySound>();
        (sound.Clip, sound.Looped, sound.Volume) = (AudioMappingController.Instance.GetClip("rally"), looped, 0.3f);

        bell.SetActive(true);

        // The volume is the component's own 0.3, unaffected by the 0.8 and 0.5 in the table.
        Assert.Equal(0.3f, bell.Get<AudioSource>()!.Volume);
    }

    [Fact]
    public void A_damaged_entry_costs_no_other_its_sound()
    {
        // Installed before the controller is used, so that what it reports while reading the table
        // is caught.
        var log = ConsoleInMemory.Install();

        Assert.NotNull(AudioMappingController.Instance.GetClip("rally"));
        // Each damaged entry must be reported exactly once, by its group or its name, and the
        // repeated "rally" counts as one.
        foreach (var damaged in (string[])["name 99", "name ChatRom", "name: missing clip", "name: damaged clip", "name: no clip", "name: rally"])
            Assert.Single(log.Messages, message => message.EndsWith(damaged, StringComparison.Ordinal));
        // A damaged entry is left out as a whole, even where a clip could be read, and then gives
        // null just like a name that was never in the table.
        foreach (var missing in (string[])["unknown group", "misspelt group", "missing clip", "damaged clip", "no clip", "never heard of"])
            Assert.Null(AudioMappingController.Instance.PlaySound(missing));
    }
}
