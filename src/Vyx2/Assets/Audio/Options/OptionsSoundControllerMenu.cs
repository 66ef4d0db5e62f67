/*
 * Opens two volume sliders inside containers that are found by id, and passes each change straight
 * on to AudioSettingsController, so that it takes effect while the screen is still open.
 * SetupComponents creates and subscribes the sliders; OnDisposed stores the values, then
 * unsubscribes and closes what was opened. The screen holds no volumes of its own, as they live in
 * the controller.
 */
using Zephra.UI;
using SliderNames = Vyx2.Assets.VYX2MixerGroupType.SettingsSliderGroupNames;

namespace Vyx2.Assets;

/// <summary>Lets the player set the volume of music and sounds. The values are stored when the screen closes.</summary>
public sealed class OptionsSoundControllerMenu : UILoadable
{
    private const string MusicContainer = "c75df136-3663-4200-8b84-61c2d7c07f2c";
    private const string SfxContainer = "0dd0b00a-c192-406b-911e-781dd562c876";
    private const string CloseButton = "d22a0201-311e-41cc-9e88-9faba307371b";

    /// <summary>
    /// Holds only the sliders that were really opened, so that OnDisposed knows which ones to
    /// unsubscribe and close.
    /// </summary>
    private readonly List<AdjustmentSliderRenderer> sliders = [];
    private ButtonUI? closeButton;

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "options_sound_controle_menu";
        RegisterDependency<TextAsset>(AdjustmentSliderRenderer.Layout, checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        closeButton = GetComponentById<ButtonUI>(CloseButton);
        if (closeButton is not null)
            closeButton.Clicked += Close;
        AddSlider(SliderNames.AmbienceMusic, MusicContainer);
        AddSlider(SliderNames.SfxUI, SfxContainer);
    }

    protected override void OnDisposed()
    {
        // If no slider was opened, the player could not change a value here, so nothing is
        // written. Saving covers all the controller's sliders, not just those in this list.
        if (sliders.Count > 0)
            AudioSettingsController.Instance.SaveAllSliderValues();
        foreach (var slider in sliders)
        {
            slider.ValueChanged -= AudioSettingsController.Instance.SetSliderGroupValue;
            slider.Close();
        }

        sliders.Clear();
        if (closeButton is not null)
            closeButton.Clicked -= Close;
        base.OnDisposed();
    }

    private void AddSlider(SliderNames name, string containerId)
    {
        // A missing container or a slider that the config does not define skips only this slider;
        // the other one can still be added.
        if (GetComponentById<ContainerUI>(containerId) is not { } container || AudioSettingsController.Instance.GetSliderGroupSettings(name) is not { } settings)
            return;

        var slider = Managers.UIManager.Open<AdjustmentSliderRenderer>(parameters: new Dictionary<string, object?>
        {
            [AdjustmentSliderRenderer.SettingsKey] = settings,
            [AdjustmentSliderRenderer.SliderValueKey] = AudioSettingsController.Instance.GetSliderGroupValue(name),
            [AdjustmentSliderRenderer.ContainerKey] = container,
        });
        slider.ValueChanged += AudioSettingsController.Instance.SetSliderGroupValue;
        sliders.Add(slider);
    }
}
