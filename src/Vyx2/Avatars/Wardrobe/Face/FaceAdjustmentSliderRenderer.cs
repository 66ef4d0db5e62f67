/*
 * Data and controls arrive separately: SetData stores what to edit, SetupComponents builds the
 * slider, and whichever comes second lets ApplyData fill the row. From then on a movement goes
 * through the row straight into the model, without a buffer. The picture loaders belong to this
 * object, which disposes them when data is applied again and when it is disposed itself.
 */
using Engine.Drawing;
using Engine.UI;
using Vyx2.Assets;
using Vyx2.UI;
using Zephra.Assets;
using Zephra.UI;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Avatars;

/// <summary>A slider for the size, distance or angle of a face part. Each movement changes the item at once.</summary>
public sealed class FaceAdjustmentSliderRenderer : UILoadable
{
    public const string ID = "face_adjustment_slider";

    private readonly List<IAssetLoader> pictures = [];
    private Slider? slider;
    private Row? row;

    public FaceAdjustmentSliderRenderer() => ResourceId = ID;

    public bool IsDataSet() => row is not null;

    public bool IsComponentsInitialized() => slider is not null;

    public void SetData(string localeId, string leftImage, string rightImage, string propertyType, object model, ContainerUI container)
    {
        row = new Row(localeId, leftImage, rightImage, propertyType, model, container);
        ApplyData();
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        slider = AdjustmentSliderRenderer.AddSlider(this);
        slider.Min = -PropertySliderRange;
        slider.Max = PropertySliderRange;
        // The handler looks up the row at each change, so it follows later calls of SetData and
        // does nothing while no row is set.
        slider.Changed.Add(value => row?.Write(value));
        ApplyData();
    }

    protected override void OnDisposed()
    {
        // Clearing the row first makes late slider changes and calls of ApplyData do nothing.
        row = null;
        ReleasePictures();
        base.OnDisposed();
    }

    private void ApplyData()
    {
        // Called from both sides, so the first call usually ends here; a container that has died
        // in the meantime also leaves the row unfilled.
        if (row is null || slider is null || !row.Container.IsAlive())
            return;

        UIUtility.AddInPlaceholder(RectTransform, row.Container.RectTransform);
        Part<TextUI>(AdjustmentSliderRenderer.Caption).SetLocalizeKey(row.Locale);
        ReleasePictures();
        ShowPicture(AdjustmentSliderRenderer.LeftImage, row.LeftImage);
        ShowPicture(AdjustmentSliderRenderer.RightImage, row.RightImage);
        slider.Name = row.Property + " slider";
        // Set silently, so that showing the stored value does not count as a movement and write
        // back to the item.
        slider.SetSilently(row.Read());
    }

    private void ShowPicture(string imageId, string key)
    {
        var image = Part<ImageUI>(imageId);
        var loader = Managers.AssetManager.LoadAssetAsync<Sprite>(key);
        // Stays hidden until its sprite has arrived, and for good if loading fails. The image may
        // be gone by then, hence the check in the callback.
        image.Visible = false;
        pictures.Add(loader);
        loader.Completed += loaded =>
        {
            if (loaded.Result is { } sprite && image.IsAlive())
            {
                image.Image.Sprite = sprite;
                image.Visible = true;
            }
            else if (loaded is { Status: AssetLoaderStatus.Succeeded, Result: null })
            {
                LogError("Could not find image for face adjustment renderer: " + key);
            }
        };
    }

    private void ReleasePictures()
    {
        pictures.ForEach(picture => picture.Dispose());
        pictures.Clear();
    }

    /// <summary>
    /// Property and model type must both fit. A spacing row whose model has no spacing reads 0 and
    /// drops what is written, without an error.
    /// </summary>
    private sealed record Row(string Locale, string LeftImage, string RightImage, string Property, object Model, ContainerUI Container)
    {
        public float Read() => (Property, Model) switch
        {
            (PropertySize, IAdjustableContentWithSize item) => item.Size,
            (PropertySpacing, IAdjustableContentWithSpacing item) => item.Spacing,
            (PropertyAngle, IAdjustableContentWithAngle item) => item.Angle,
            _ => 0f,
        };

        public void Write(float value) => _ = (Property, Model) switch
        {
            (PropertySize, IAdjustableContentWithSize item) => item.Size = value,
            (PropertySpacing, IAdjustableContentWithSpacing item) => item.Spacing = value,
            (PropertyAngle, IAdjustableContentWithAngle item) => item.Angle = value,
            _ => 0f,
        };
    }
}
