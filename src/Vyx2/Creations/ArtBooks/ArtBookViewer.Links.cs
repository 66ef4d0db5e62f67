using System.Numerics;
using Vyx2.Core;

namespace Vyx2.Creations;

public partial class ArtBookViewer
{
    private readonly List<(ArtbookWidgetButton Button, UGCElement Element)> widgetButtons = [];

    private UGCPreview? followed;

    /// <summary>The template of the buttons that lie over links; without it the links cannot be clicked.</summary>
    public ArtbookWidgetButton? WidgetButton { get; set; }

    /// <summary>Whether the page that is playing has links.</summary>
    public bool HasLinks => widgetButtons.Count > 0;

    /// <summary>Whether the controls of the full-screen preview are visible. Links cannot be clicked meanwhile.</summary>
    protected bool OverlayVisible { get; private set; }

    private static UGCPreview? Preview => FeatureManager.Instance.TryGetFirstInstanceOf<UGCPreviewFeature>(out var open) ? open.UGCPreviewUI.OrNull() : null;

    /// <summary>Makes the links clickable and starts the first song.</summary>
    public virtual void Play()
    {
        foreach (var element in elements.Where(element => element.IsAlive()).ToList())
        {
            if (element.GetModel() is not WidgetElementModel widget)
                continue;

            CreateWidgetButton(widget, element);
            if (widget.Type == UGCElementType.WidgetClear)
                element.Active = false;
        }

        if (elements.OfType<MusicElement>().FirstOrDefault(element => element.IsAlive()) is { } music)
            music.Active = true;
    }

    /// <summary>Opens another creation, if the player may see it.</summary>
    public static void OpenUGC(string ugcId)
    {
        if (Preview is { } open)
            open.OpenUGC(ugcId, open.GetUiVisibility());
        else
            FeatureManager.Instance.OpenFeature(FeatureType.UGCPreview, new UGCPreviewPayload { UgcId = ugcId });
    }

    /// <summary>Creates the button over a link; null if the link has no target.</summary>
    protected ArtbookWidgetButton? CreateWidgetButton(WidgetElementModel model, UGCElement element)
    {
        if (model.LinkedUgcId is not { } ugcId || !WidgetButton.IsAlive())
            return null;

        var button = WidgetButton.Instantiate(Managers.UIManager.GetLayer(nameof(UIConfig.FixedLayers.Back))!);
        button.Button.Clicked.Add(() => OpenUGC(ugcId));
        SetWidgetButtonTransform(button, element);
        button.SceneObject.SetActive(!OverlayVisible);
        widgetButtons.Add((button, element));
        return button;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        foreach (var (button, element) in widgetButtons)
        {
            if (button.IsAlive() && element.IsAlive())
                SetWidgetButtonTransform(button, element);
        }
    }

    /// <summary>Places a button exactly over its element, wherever the preview shows the page on the screen.</summary>
    private void SetWidgetButtonTransform(ArtbookWidgetButton button, UGCElement element)
    {
        var rectangle = button.Rectangle;
        var picture = button.Picture = followed.OrNull()?.PictureRectangle ?? (RectTransform)rectangle.Parent!;
        var (place, area) = (Camera.WorldToViewport(element.GetGlobalCenter()), picture.Area);
        var unitsPerWorldUnit = area.Height / (2f * Camera.OrthographicSize);
        rectangle.Position = picture.LocalToWorldPoint(new Vector3(area.Min + place.AsVector2() * area.Size, 0f));
        rectangle.Euler = new Vector3(0f, 0f, element.Transform.Euler.Z);
        rectangle.SizeDelta = Vector3.Abs(element.GetGlobalSize()).AsVector2() * unitsPerWorldUnit;
    }

    private void FollowOverlay()
    {
        followed = Preview;
        OverlayVisible = followed?.GetUiVisibility() == true;
        followed?.OnOverlayVisibilityChanged += OnOverlayChanged;
    }

    private void OnOverlayChanged(bool visible)
    {
        OverlayVisible = visible;
        widgetButtons.ForEach(link => link.Button.SceneObject.SetActive(!visible));
    }

    private void RemoveWidgetButtons()
    {
        followed?.OnOverlayVisibilityChanged -= OnOverlayChanged;
        widgetButtons.ForEach(link => link.Button.OrNull()?.SceneObject.Destroy());
        widgetButtons.Clear();
    }
}
