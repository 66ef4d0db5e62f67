/*
 * Turns slider values into mixer volumes. The constructor builds a Level for each mixer group and
 * then, from the config, the Sliders that scale these levels. It reads the stored slider values,
 * but they reach the mixer only through UpdateAllMixerVolumes or SetSliderGroupValue. The levels
 * take their original volumes from AudioControls as they are built, so
 * AudioControls.CreateInstance has to run before this class is first used.
 */
using Zephra.Assets;
using Names = Vyx2.Assets.VYX2MixerGroupType.Names;
using SliderNames = Vyx2.Assets.VYX2MixerGroupType.SettingsSliderGroupNames;

namespace Vyx2.Assets;

/// <summary>Controls the volumes. Each slider goes from 0 to the mixer's original volume, 1. Groups can also be muted for this run.</summary>
public sealed class AudioSettingsController
{
    public const string ConfigPath = "Config/Audio/AudioSettingsControllerConfig";

    /// <summary>
    /// The slider's enum name is appended, as in soundSettingsSliderValue_SfxUI, so renaming an
    /// enum member loses the values that players have stored.
    /// </summary>
    private const string StoredValue = "soundSettingsSliderValue_";

    private static readonly StaticState<AudioSettingsController> Current = new(() => new AudioSettingsController());

    private readonly Dictionary<SliderNames, Slider> sliders = [];
    private readonly Dictionary<MixerGroupType, Level> levels;

    private AudioSettingsController()
    {
        // The levels come first because AddSlider looks them up by type. ToDictionary throws if
        // two names map to equal types.
        levels = VYX2MixerGroupType.MixerByName.Values.ToDictionary(type => type, type => new Level(type));
        foreach (var settings in App.Resources.Load<AudioSettingsControllerConfig>(ConfigPath).SliderGroups)
            AddSlider(settings);
    }

    public static AudioSettingsController Instance => Current.Value;

    /// <summary>
    /// An unknown slider logs a warning and counts as full volume.
    /// </summary>
    public float GetSliderGroupValue(SliderNames slider) => Find(slider)?.Value ?? 1f;

    public void SetSliderGroupValue(SliderNames slider, float value)
    {
        if (Find(slider) is not { } known)
            return;

        known.Value = value;
        known.Apply();
    }

    public AudioSettingsSliderGroup? GetSliderGroupSettings(SliderNames slider) => Find(slider)?.Settings;

    /// <summary>
    /// Needed once after the start to make the stored values audible. Groups that no slider
    /// controls are not touched, and muted groups stay silent.
    /// </summary>
    public void UpdateAllMixerVolumes()
    {
        foreach (var slider in sliders.Values)
            slider.Apply();
    }

    /// <summary>Stores the values of the sliders for the next start.</summary>
    public void SaveAllSliderValues()
    {
        foreach (var (name, slider) in sliders)
            App.Settings.Set(StoredValue + name, slider.Value);
    }

    /// <summary>
    /// Also works for groups without a slider, since each group in MixerByName has a level. An
    /// unknown name changes nothing.
    /// </summary>
    public void SetMixerGroupMuted(Names name, bool muted)
    {
        if (VYX2MixerGroupType.Find(name) is { } type)
            levels[type].IsMuted = muted;
    }

    public bool GetIsMixerGroupMuted(Names name) => VYX2MixerGroupType.Find(name) is { } type && levels[type].IsMuted;

    private void AddSlider(AudioSettingsSliderGroup settings)
    {
        // Entries with the same GroupName share one slider: the first entry's settings are kept,
        // and later ones only add their mixer groups.
        if (!sliders.TryGetValue(settings.GroupName, out var slider))
            sliders.Add(settings.GroupName, slider = new Slider(settings) { Value = App.Settings.GetFloat(StoredValue + settings.GroupName, 1f) });

        foreach (var name in settings.MixerGroups)
        {
            if (VYX2MixerGroupType.Find(name) is not { } type)
                continue;

            // A mixer group belongs to one slider at most, because two would overwrite each
            // other's volume. The first to claim it keeps it. The search includes the current
            // slider, so a name repeated within one entry is also reported.
            if (sliders.Values.Any(other => other.Levels.Contains(levels[type])))
                Log.Warning($"Mixer group already added. Mixer group name: {name}");
            else
                slider.Levels.Add(levels[type]);
        }
    }

    private Slider? Find(SliderNames name)
    {
        if (sliders.TryGetValue(name, out var slider))
            return slider;

        Log.Warning($"No slider group can be found that's associated with the slider group name {name}");
        return null;
    }

    private sealed class Slider(AudioSettingsSliderGroup settings)
    {
        public AudioSettingsSliderGroup Settings => settings;

        public List<Level> Levels { get; } = [];

        public float Value { get; set; }

        /// <summary>
        /// Scales the original volume, not the current one, so repeated calls do not add up: a
        /// default of 0.8 and a value of 0.5 give 0.4 each time.
        /// </summary>
        public void Apply() => Levels.ForEach(level => level.Volume = level.Default * Value);
    }

    /// <summary>The volume of a mixer group. Muting the group leaves the value unchanged.</summary>
    private sealed class Level(MixerGroupType type)
    {
        /// <summary>
        /// Starts at the mixer's own volume, so that unmuting a group that no slider has set
        /// restores what was heard before.
        /// </summary>
        private float volume = AudioControls.Instance.GetVolume(type);
        private bool isMuted;

        public float Default { get; } = AudioControls.Instance.GetVolume(type);

        public float Volume
        {
            set
            {
                volume = value;
                Apply();
            }
        }

        public bool IsMuted
        {
            get => isMuted;
            set
            {
                isMuted = value;
                Apply();
            }
        }

        /// <summary>
        /// A volume that is set during muting is only remembered; it reaches the mixer when the
        /// group is unmuted.
        /// </summary>
        private void Apply() => AudioControls.Instance.SetVolume(type, isMuted ? 0f : volume);
    }
}
