using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The desk on which the page lies: one layer behind the page, and one in front of it with a hole through which the page is seen.</summary>
public partial class ArtBookEditor
{
    private const string PageId = "page";

    /// <summary>Distance of each layer from the near or far end of the camera's view. The selection frame lies still nearer to the camera.</summary>
    private const float DistanceFromEdges = 0.05f;

    private Canvas transparentOverlay = null!;
    private Canvas background = null!;
    private UIBase pagePlace = null!;

    protected virtual string BackgroundLayout => "artbook_background";

    protected virtual string OverlayLayout => "artbook_overlay";

    private static Canvas CreateLayer(string name, Camera camera, float distance)
    {
        var layer = new SceneObject(name, rect: true) { Layer = App.Layers.Number(LayerNames.VYX2_GENERIC_6) }.AddComponent<Canvas>();
        layer.Camera = camera;
        layer.PlaneDistance = distance;
        layer.TakesHits = false;
        layer.LeastLongSide = Managers.UIManager.UIConfig.LeastLongSide;
        return layer;
    }

    private async Task SetUpDesk()
    {
        try
        {
            await LoadLayers();
            await SetupLayers();
        }
        catch (OperationCanceledException) when (this.IsAlive() && !EditorToken.IsCancellationRequested)
        {
            // The editor is useless without its layers, so the player returns to a room.
            await new RoomJoiner().Return();
            return;
        }
        finally
        {
            // Without its desk, the page can still be left.
            if (this.IsAlive())
                SplashScreenHider.OnDeskReady();
        }

        Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;
        EditorToken.Register(() => Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged);
    }

    private async Task LoadLayers()
    {
        const string back = nameof(UIConfig.FixedLayers.Back);
        var behind = Managers.UIManager.OpenByResourceId<UILoadable>(null, BackgroundLayout, back, fadeInOnShow: false);
        var before = Managers.UIManager.OpenByResourceId<UILoadable>(null, OverlayLayout, back, fadeInOnShow: false);
        await behind.WaitUntilLoaded(EditorToken);
        await before.WaitUntilLoaded(EditorToken);

        transparentOverlay = CreateLayer("Overlay", Camera, Camera.Near + DistanceFromEdges);
        background = CreateLayer("Background", Camera, Camera.Far - DistanceFromEdges);
        behind.Transform.SetParent(background.Transform, keepWorldPlacement: false);
        before.Transform.SetParent(transparentOverlay.Transform, keepWorldPlacement: false);

        pagePlace = before.Part(PageId);
        new SceneObject("Hole", before.Transform, rect: true).AddComponent<CutOut>().Target = pagePlace.GetRectTransform();
    }

    /// <summary>Fits the layers to the window and the camera to the page. Afterwards the layers stay where they are in the world.</summary>
    private async Task SetupLayers()
    {
        foreach (var layer in new[] { transparentOverlay, background })
            layer.Mode = CanvasMode.Camera;
        await App.Loop.NextFrame(EditorToken);
        if (!pagePlace.IsAlive())
            return;

        MoveCameraToInitialPosition();
        await App.Loop.NextFrame(EditorToken);
        foreach (var layer in new[] { transparentOverlay, background })
            layer.Mode = CanvasMode.World;
    }

    private void MoveCameraToInitialPosition()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        pagePlace.GetRectTransform().GetWorldCorners(corners);
        var (from, to) = (Camera.WorldToViewport(corners[0]), Camera.WorldToViewport(corners[2]));
        this.Get<ArtbookCameraMan>()!.ShowPage(ArtBookPage.Size, Rect.FromEdges(from.X, from.Y, to.X, to.Y));
    }

    private void OnDimensionsChanged(PixelSize size) => SetupLayers().Detach("The page was not fitted to the window");
}
