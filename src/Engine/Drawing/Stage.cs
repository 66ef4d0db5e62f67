using SkiaSharp;

namespace Engine.Drawing;

/// <summary>All that can be seen, and when it has to be drawn again.</summary>
public sealed class Stage(LayerTable layers)
{
    /// <summary>A picture is drawn this often even when nothing is known to have changed.</summary>
    private const double LongestStillness = 0.25;

    /// <summary>How long nobody has touched anything when <see cref="CalmPeriod"/> begins to hold.</summary>
    private const double TimeToCalm = 3;

    /// <summary>Lets 30 pictures a second do for a processor that has to paint them, while the player only watches little things move.</summary>
    private const double CalmPeriod = 0.025;

    private readonly List<Camera> cameras = [];
    private readonly List<Renderer> renderers = [];
    private readonly DrawContext overlayContext = new();
    private readonly DrawList overlays = new();
    private int structureVersion;
    private int orderedVersion = -1;
    private int pictureVersion;
    private int drawnVersion = -1;
    private double drawnAt;

    /// <summary>Where frames are shown; none in a program that only computes.</summary>
    public IFrameSurface? Surface { get; set; }

    public RectChanges RectChanges { get; } = new();

    internal IdlePictures IdlePictures { get; } = new();

    /// <summary>Enabled cameras, lowest depth first.</summary>
    public IReadOnlyList<Camera> Cameras => cameras;

    /// <summary>The first enabled camera that carries the tag "main camera".</summary>
    public Camera? MainCamera => cameras.Find(static camera => camera.SceneObject.Tag == Camera.MainTag);

    /// <summary>Grows when objects come, go, move in the tree or change their activity.</summary>
    public int StructureVersion => structureVersion;

    /// <summary>Grows whenever something may look different.</summary>
    internal int PictureVersion => pictureVersion;

    internal IReadOnlyList<Renderer> Renderers => renderers;

    internal LayerTable Layers => layers;

    /// <summary>Says that the next frame looks different.</summary>
    public void MarkChanged() => pictureVersion++;

    public void MarkStructureChanged()
    {
        structureVersion++;
        pictureVersion++;
    }

    internal void Add(Camera camera)
    {
        cameras.Add(camera);
        SortCameras();
    }

    internal void Remove(Camera camera)
    {
        cameras.Remove(camera);
        MarkChanged();
    }

    internal void SortCameras()
    {
        // Equal depths keep the order of enabling.
        var sorted = cameras.OrderBy(camera => camera.Depth).ToList();
        cameras.Clear();
        cameras.AddRange(sorted);
        MarkChanged();
    }

    internal void Add(Renderer renderer)
    {
        renderer.StageSlot = renderers.Count;
        renderers.Add(renderer);
    }

    internal void Remove(Renderer renderer)
    {
        // The order of this list means nothing, so the last one can take the place.
        var last = renderers[^1];
        renderers[last.StageSlot = renderer.StageSlot] = last;
        renderers.RemoveAt(renderers.Count - 1);
    }

    internal SKSurface CreateSurface(int width, int height)
    {
        var info = PictureDecoder.ImageInfo(width, height);
        return Surface?.CreateSurface(info) ?? SKSurface.Create(info);
    }

    /// <summary>Lets the enabled cameras of a texture draw; false if it has none.</summary>
    internal bool DrawInto(RenderTexture target, SKCanvas canvas, Repaint? repaint = null)
    {
        var hasDrawn = false;
        for (var i = 0; i < cameras.Count; i++)
        {
            if (cameras[i].Target != target)
                continue;

            cameras[i].DrawTo(canvas, target.Width, target.Height, repaint);
            hasDrawn = true;
        }

        return hasDrawn;
    }

    /// <summary>Numbers all objects in hierarchy order, once after each change of structure.</summary>
    internal void RefreshOrder()
    {
        if (orderedVersion == structureVersion)
            return;

        orderedVersion = structureVersion;
        var next = 0;
        var scenes = App.Scenes.All;
        for (var i = 0; i < scenes.Count; i++)
            Number(scenes[i], ref next);
        Number(App.Scenes.Kept, ref next);
    }

    internal void DrawFrame()
    {
        if (Surface is null)
            return;

        var now = App.Clock.RealTime;
        if (drawnVersion == pictureVersion && now - drawnAt < LongestStillness && now >= drawnAt)
            return;

        if (Surface.Repaint is { IsSmall: true } && App.Input.IdleTime > TimeToCalm && now - drawnAt < CalmPeriod && now >= drawnAt)
            return;

        if (Surface.Begin() is not { } canvas)
            return;

        drawnVersion = pictureVersion;
        drawnAt = now;
        var (width, height) = (App.Screen.Width, App.Screen.Height);
        Surface.Repaint?.Begin(width, height);
        Draw(canvas, width, height, Surface.Repaint);
        Surface.Repaint?.End();
        Surface.End();
        IdlePictures.Update();
    }

    /// <summary>Draws the frame as it is now.</summary>
    public void Draw(SKCanvas canvas, int width, int height) => Draw(canvas, width, height, repaint: null);

    private void Draw(SKCanvas canvas, int width, int height, Repaint? repaint)
    {
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Black);
        for (var i = 0; i < cameras.Count; i++)
        {
            if (cameras[i].Target is null)
                cameras[i].DrawTo(canvas, width, height, repaint);
        }

        DrawOverlays(canvas, height, repaint);
    }

    private static void Number(Scene scene, ref int next)
    {
        foreach (var root in scene.RootList)
            Number(root, ref next);
    }

    private static void Number(Transform transform, ref int next)
    {
        var sceneObject = transform.SceneObject;
        sceneObject.HierarchyIndex = next++;
        var components = sceneObject.Components;
        for (var i = 1; i < components.Count; i++)
        {
            if (components[i] is Renderer renderer)
                renderer.HierarchyOrder = next++;
        }

        for (var i = 0; i < transform.ChildCount; i++)
            Number(transform.Children[i], ref next);
    }

    private void DrawOverlays(SKCanvas canvas, int height, Repaint? repaint)
    {
        RefreshOrder();
        for (var i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is UI.Canvas { IsOverlay: true } overlay)
                overlays.Add(overlay, 0f);
        }

        overlayContext.BeginOverlay(canvas, repaint, height);
        overlays.Draw(overlayContext);
        overlayContext.End();
    }
}
