/*
 * Shows one slider of the audio settings as a row inside another screen. The opener passes the
 * settings, the start value and the container through Parameters, and SetupComponents uses them to
 * attach the row, fill in caption and pictures and connect the slider. Each change then leaves
 * through ValueChanged together with the group's name, so one listener can serve several rows.
 * OnDisposed releases the pictures and the slider's handler.
 */
using Engine.Drawing;
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;
using SliderNames = Vyx2.Assets.VYX2MixerGroupType.SettingsSliderGroupNames;

namespace Vyx2.Assets;

/// <summary>A slider with a caption and a picture at each end, which is placed inside another screen.</summary>
public sealed class AdjustmentSliderRenderer : UILoadable
{
    public const string Layout = "face_adjustment_slider";
    /// <summary>
    /// These three keys have to be in Parameters, with an AudioSettingsSliderGroup, a float and a
    /// UIBase as their values. The float is unboxed, so an int or a double fails the cast.
    /// </summary>
    public const string SettingsKey = "SETTINGS_KEY";
    public const string SliderValueKey = "SLIDER_VALUE_KEY";
    public const string ContainerKey = "CONTAINER_KEY";

    internal const string Caption = "5b5c8a7a-2eff-4039-93b1-ff7f0d465583";
    internal const string LeftImage = "357be417-5475-402d-b9bc-e70e7bdacd5e";
    internal const string RightImage = "c8a7f518-2e5f-4ccb-baaa-258160eaa092";

    private const string Handle = "ad6bf3a8-d1f3-46d2-ad7b-74b02f94091c";
    private const string SliderContainer = "2b29fb14-2389-4d81-ba8d-7dac7accf9ef";

    /// <summary>
    /// Keeps the loaders of both pictures until OnDisposed, which disposes them.
    /// </summary>
    private readonly List<IAssetLoader> icons = [];
    private Slider? slider;
    private SliderNames name;

    public event Action<SliderNames, float>? ValueChanged;

    /// <summary>Adds the slider to a screen of this layout. It can be clicked anywhere along its track, also a little above and below.</summary>
    internal static Slider AddSlider(UILoadable row)
    {
        var handle = row.Part<ImageUI>(Handle);
        var area = row.Part(SliderContainer).SceneObject;
        area.AddComponent<EmptyGraphic>();
        var slider = area.AddComponent<Slider>();
        (slider.Target, slider.Handle) = (handle.Image, handle.RectTransform);
        return slider;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = Layout;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        var settings = (AudioSettingsSliderGroup)Parameters![SettingsKey]!;
        name = settings.GroupName;
        Transform.SetParent(((UIBase)Parameters[ContainerKey]!).Transform, keepWorldPlacement: false);
        // With an empty LocaleID the caption is left as the layout has it.
        if (settings.LocaleID.Length > 0)
            GetComponentById<TextUI>(Caption)?.SetLocalizeKey(settings.LocaleID);
        ShowIcon(LeftImage, settings.LeftIconFileName);
        ShowIcon(RightImage, settings.RightIconFileName);

        slider = AddSlider(this);
        // The start value is set before OnChanged is added, so that it is not reported through
        // ValueChanged as if the player had moved the slider.
        slider.SetSilently((float)Parameters[SliderValueKey]!);
        slider.Changed.Add(OnChanged);
    }

    protected override void OnDisposed()
    {
        icons.ForEach(icon => icon.Dispose());
        icons.Clear();
        // The slider is still null if the row is disposed before SetupComponents has created it.
        slider.OrNull()?.Changed.Remove(OnChanged);
        base.OnDisposed();
    }

    private void OnChanged(float value) => ValueChanged?.Invoke(name, value);

    private void ShowIcon(string imageId, string fileName)
    {
        if (GetComponentById<ImageUI>(imageId) is not { } image)
            return;

        // The picture is hidden until its sprite has loaded, and stays hidden if the settings name
        // no file.
        image.Visible = false;
        if (fileName.Length == 0)
            return;

        var loader = Managers.AssetManager.LoadAssetAsync<Sprite>(fileName);
        icons.Add(loader);
        loader.Completed += loaded =>
        {
            if (loaded.Result is { } sprite)
                image.Image.Sprite = sprite;
            else
                LogError("Could not find image for face adjustment renderer: " + fileName);
            image.Visible = true;
        };
    }
}
