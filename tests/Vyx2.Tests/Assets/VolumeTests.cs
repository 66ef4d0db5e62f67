/*
 * Checks how volume sliders act on the mixer, using a slider configuration written to temporary
 * content. The constructor writes that configuration before a test first asks for the settings
 * controller. The tests then move sliders or mute groups through the controller and read the
 * resulting decibels from the mixer.
 */
using Vyx2.Assets;
using Names = Vyx2.Assets.VYX2MixerGroupType.Names;
using Sliders = Vyx2.Assets.VYX2MixerGroupType.SettingsSliderGroupNames;

namespace Vyx2.Tests.Assets;

public sealed class VolumeTests : IDisposable
{
    private readonly TemporaryContent content = new(GameOptions.WithGameNames);

    public VolumeTests() => content.Write("config/Audio/AudioSettingsControllerConfig.json", """
        { "type": "AudioSettingsControllerConfig", "fields": { "SliderGroups": [
            { "GroupName": 1, "MixerGroups": [2, 7] },
            { "GroupName": "SfxUI", "MixerGroups": [3, 5, 7, 99] } ] } }
        """);

    public void Dispose() => content.Dispose();

    [Fact]
    public void A_slider_lowers_its_groups_from_where_the_mixer_has_them()
    {
        var log = ConsoleInMemory.Install();
        App.Settings.Set("soundSettingsSliderValue_SfxUI", 0.5f);
        App.Audio.FindGroup("Sfx")!.Decibels = -3f;
        AudioSettingsController.Instance.UpdateAllMixerVolumes();

        // A slider at 0.5 lowers a group by 20 * log10(0.5) = -6.02 dB. Sfx started at -3, so it
        // ends at -9.02.
        Assert.Equal(-9.02f, Decibels("Sfx"), 2);
        Assert.Equal(-6.02f, Decibels("ChatRoom"), 2);
        Assert.Equal((0f, 0f), (Decibels("Ambient"), Decibels("UGCMusic")));
        // Both slider groups list 7. The second listing is logged and skipped, so the SfxUI slider
        // leaves UGCMusic at 0.
        Assert.Contains("Mixer group already added. Mixer group name: UGCMusic", log.Messages);

        // A full slider adds 0 dB, so Sfx must return to its starting -3 and not stay at the
        // lowered value.
        AudioSettingsController.Instance.SetSliderGroupValue(Sliders.SfxUI, 1f);
        AudioSettingsController.Instance.SaveAllSliderValues();
        Assert.Equal(-3f, Decibels("Sfx"), 2);
        Assert.Equal(1f, App.Settings.GetFloat("soundSettingsSliderValue_SfxUI"));
    }

    [Fact]
    public void A_muted_group_stays_silent_while_its_slider_moves()
    {
        var settings = AudioSettingsController.Instance;
        settings.SetMixerGroupMuted(Names.ChatRoom, true);
        settings.SetSliderGroupValue(Sliders.SfxUI, 0.5f);
        Assert.Equal((true, -80f), (settings.GetIsMixerGroupMuted(Names.ChatRoom), Decibels("ChatRoom")));

        settings.SetMixerGroupMuted(Names.ChatRoom, false);
        Assert.Equal(-6.02f, Decibels("ChatRoom"), 2);
    }

    private static float Decibels(string group) => App.Audio.FindGroup(group)!.Decibels;
}
