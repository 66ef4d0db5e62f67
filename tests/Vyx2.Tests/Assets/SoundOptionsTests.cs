/*
 * Tests the screen for sound options from the pointer down to the stored setting. The test writes
 * a config with two slider groups and the layouts of the screen and of a slider, opens the screen,
 * drags one slider and clicks on the other, then closes it. AudioSettingsController holds the
 * value of each group while the screen is open, and App.Settings is where it must be found
 * afterwards.
 */
using Vyx2.Assets;
using Zephra.Tests.UI;
using Zephra.UI;
using Sliders = Vyx2.Assets.VYX2MixerGroupType.SettingsSliderGroupNames;

namespace Vyx2.Tests.Assets;

public sealed class SoundOptionsTests : ScreenFixture
{
    [Fact]
    public void A_volume_follows_the_slider_and_is_kept_when_the_screen_closes()
    {
        // Groups 1 and 2 are those read below as AmbienceMusic and SfxUI.
        WriteContent("config/Audio/AudioSettingsControllerConfig.json", """
            { "type": "AudioSettingsControllerConfig", "fields": { "SliderGroups": [
                { "GroupName": 1, "LocaleID": "MUSIC", "MixerGroups": [2] }, { "GroupName": 2, "RightIconFileName": "nobody", "MixerGroups": [3] } ] } }
            """);
        // The screen finds its parts by these ids, so they must match those in its code. The two
        // containers each receive one slider, and the button closes the screen.
        Write("options_sound_controle_menu", """
            { "id": "options", "children": [
              { "type": "container", "instance-id": "c75df136-3663-4200-8b84-61c2d7c07f2c", "position-y": 100 },
              { "type": "container", "instance-id": "0dd0b00a-c192-406b-911e-781dd562c876", "position-y": -100 },
              { "type": "button", "instance-id": "d22a0201-311e-41cc-9e88-9faba307371b", "position-y": 300 }] }
            """);
        // The track is 200 wide and the handle 40. The drag and the click below depend on the
        // width of the track.
        Write("face_adjustment_slider", """
            { "id": "slider", "children": [
              { "type": "text", "instance-id": "5b5c8a7a-2eff-4039-93b1-ff7f0d465583", "position-y": 50, "height": 40 },
              { "type": "image", "instance-id": "357be417-5475-402d-b9bc-e70e7bdacd5e", "position-x": -200 },
              { "type": "image", "instance-id": "c8a7f518-2e5f-4ccb-baaa-258160eaa092", "position-x": 200 },
              { "type": "container", "instance-id": "2b29fb14-2389-4d81-ba8d-7dac7accf9ef", "width": 200, "children": [
                { "type": "image", "instance-id": "ad6bf3a8-d1f3-46d2-ad7b-74b02f94091c", "width": 40, "height": 40 }] }] }
            """);
        var screen = Managers.UIManager.Open<OptionsSoundControllerMenu>("Front");
        Script.RunFrames();
        // The slider is not part of the screen's layout but is added to the container when the
        // screen opens, hence the frames before it is looked up.
        var slider = screen.GetComponentById<ContainerUI>("c75df136-3663-4200-8b84-61c2d7c07f2c")!.Transform.Children[0].SceneObject.Get<AdjustmentSliderRenderer>()!;
        var handle = slider.GetComponentById<ImageUI>("ad6bf3a8-d1f3-46d2-ad7b-74b02f94091c")!;
        Assert.Equal("MUSIC", slider.GetComponentById<TextUI>("5b5c8a7a-2eff-4039-93b1-ff7f0d465583")!.GetText());

        // The pointer moves in pixels of the screen, so the 100 units of the layout are multiplied
        // by the scale of the canvas. From full volume, 100 of the 200 units to the left leave
        // 0.5, so the width of the handle is not taken off the track.
        Script.Pointer.PressOn(handle).DragBy(-100f * Managers.UIManager.RootCanvas!.ScaleFactor, 0f).Release();

        Assert.Equal(0.5f, AudioSettingsController.Instance.GetSliderGroupValue(Sliders.AmbienceMusic), 2);
        // The other group must keep its full volume, as each slider changes only its own.
        Assert.Equal(1f, AudioSettingsController.Instance.GetSliderGroupValue(Sliders.SfxUI));

        var sounds = screen.GetComponentById<ContainerUI>("0dd0b00a-c192-406b-911e-781dd562c876")!.Transform.Children[0].SceneObject.Get<AdjustmentSliderRenderer>()!;
        // A click on the track, without a drag, moves the value to that place: the middle gives
        // 0.5.
        Script.Pointer.Click(sounds.GetComponentById<ContainerUI>("2b29fb14-2389-4d81-ba8d-7dac7accf9ef")!);

        Assert.Equal(0.5f, AudioSettingsController.Instance.GetSliderGroupValue(Sliders.SfxUI), 2);

        Script.Pointer.Click(screen.GetComponentById<ButtonUI>("d22a0201-311e-41cc-9e88-9faba307371b")!);
        Script.RunFrames();
        Assert.False(slider.IsAlive());
        // Read from the settings themselves and not from the controller, to show that the value
        // outlives the screen.
        Assert.Equal(0.5f, App.Settings.GetFloat("soundSettingsSliderValue_AmbienceMusic"), 2);
    }
}
