using System.Numerics;
using Vyx2.Startup;
using Zephra.Account;
using Zephra.Creations;

namespace Vyx2.Creations;

public partial class ArtBookViewer
{
    private const float WidgetPositionScale = 75f;
    private const float WidgetSizeScale = 70f;

    private readonly List<SceneObject> widgetButtons = [];

    /// <summary>Whether the controls of a creation that fills the screen lie over it. Links cannot be clicked meanwhile.</summary>
    private bool overlayVisible;
    private UGCPreview? followed;

    /// <summary>A template; without it links lead nowhere.</summary>
    public ArtbookWidgetButton? WidgetButton { get; set; }

    private static UGCPreview? Preview => FeatureManager.Instance.TryGetFirstInstanceOf<UGCPreviewFeature>(out var open) ? open.UGCPreviewUI.OrNull() : null;

    /// <summary>Lets the links be clicked and the first song play.</summary>
    public virtual void Play()
    {
        var background = Background;
        foreach (var element in elements.Where(element => element.IsAlive()).ToList())
        {
            if (element.GetModel() is not WidgetElementModel widget)
                continue;

            if (background is not null)
                CreateWidgetButton(widget, background, element);
            if (widget.Type == UGCElementType.WidgetClear)
                element.Active = false;
        }

        if (elements.OfType<MusicElement>().FirstOrDefault(element => element.IsAlive()) is { } music)
            music.Active = true;
    }

    /// <summary>Opens another creation, if the player may see it.</summary>
    public async Task OpenUGC(string ugcId, CancellationToken token)
    {
        var info = await UgcManager.GetUgcInfo(ugcId, token);
        token.ThrowIfCancellationRequested();
        if (info is null || (info.PrivacyStatus == PrivacyStatusStrings.Private && info.Owner != DataModels.Get<UserSession>().Profile?.Id))
        {
            UGCPreviewFeature.ExplainGone();
            return;
        }

        if (Preview is { } open)
            open.OpenUGC(info.Id!, uiVisible: false);
        else
            FeatureManager.Instance.OpenFeature(FeatureType.UGCPreview, new UGCPreviewPayload { UgcId = info.Id });
    }

    /// <summary>Null for a link that leads nowhere.</summary>
    protected ArtbookWidgetButton? CreateWidgetButton(WidgetElementModel model, UGCElement background, UGCElement element)
    {
        if (model.LinkedUgcId is not { } ugcId || !WidgetButton.IsAlive())
            return null;

        var button = WidgetButton.Instantiate(Managers.UIManager.GetLayer(nameof(UIConfig.FixedLayers.Back))!);
        button.Button.Clicked.Add(() => OpenUGC(ugcId, cts.Token).Detach("A linked creation could not be opened"));
        SetWidgetButtonTransform(button, element, background);
        button.SceneObject.SetActive(!overlayVisible);
        widgetButtons.Add(button.SceneObject);
        return button;
    }

    /// <summary>Lays a button over an element of the page.</summary>
    protected void SetWidgetButtonTransform(ArtbookWidgetButton button, UGCElement element, UGCElement background)
    {
        button.SceneObject.SetActive(!overlayVisible && element.Active);
        var place = background.Transform.WorldToLocalPoint(element.Transform.Position).AsVector2();
        var resolution = GetPreviewResolution();
        place *= background.GetModel()?.Type is UGCElementType.Quad or UGCElementType.GradientQuad
            ? new Vector2(resolution.X, resolution.Y)
            : new Vector2(WidgetPositionScale);

        var rectangle = button.Rectangle;
        rectangle.LocalPosition = new Vector3(place, 0f);
        rectangle.Euler = new Vector3(0f, 0f, element.Transform.Euler.Z);
        rectangle.LocalScale = element.Transform.LocalScale;
        rectangle.SizeDelta = element.GetLocalSize().AsVector2() * WidgetSizeScale;
    }

    private void FollowOverlay()
    {
        followed = Preview;
        overlayVisible = followed?.GetUiVisibility() == true;
        followed?.OnOverlayVisibilityChanged += OnOverlayChanged;
    }

    private void OnOverlayChanged(bool visible)
    {
        overlayVisible = visible;
        widgetButtons.ForEach(button => button.SetActive(!visible));
    }

    private void RemoveWidgetButtons()
    {
        followed?.OnOverlayVisibilityChanged -= OnOverlayChanged;
        widgetButtons.ForEach(button => button.OrNull()?.Destroy());
        widgetButtons.Clear();
    }
}
