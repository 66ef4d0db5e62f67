using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Holds all cameras and renderers, and decides when a new frame must be drawn.</summary>
public sealed class Stage(LayerTable layers)
{
    /// <summary>Seconds after which a frame is drawn even if nothing is known to have changed.</summary>
    private const double LongestStillness = 0.25;

    /// <summary>Seconds without input after which <see cref="CalmPeriod"/> applies.</summary>
    private const double TimeToCalm = 3;

    /// <summary>
    /// The shortest time in seconds between frames while the player only watches and little moves. It
    /// lowers the rate to 30 frames per second, which relieves machines that draw with the processor.
    /// </summary>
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

    /// <summary>Where frames are shown; null in a program without a picture.</summary>
    public IFrameSurface? Surface { get; set; }

    public RectChanges RectChanges { get; } = new();

    internal IdlePictures IdlePictures { get; } = new();

    /// <summary>All enabled cameras, sorted by depth with the lowest first.</summary>
    public IReadOnlyList<Camera> Cameras => cameras;

    /// <summary>The first enabled camera with the tag "main camera".</summary>
    public Camera? MainCamera => cameras.Find(static camera => camera.SceneObject.Tag == Camera.MainTag);

    /// <summary>The main camera of a scene, or of another one if it has none. While a scene takes the place of another, both may have one.</summary>
    public Camera? GetMainCamera(Scene scene) => cameras.Find(camera => camera.SceneObject.Tag == Camera.MainTag && camera.SceneObject.Scene == scene) ?? MainCamera;

    /// <summary>Increases when objects are added, removed, moved in the tree, activated or deactivated.</summary>
    public int StructureVersion => structureVersion;

    /// <summary>Increases whenever something may look different.</summary>
    internal int PictureVersion => pictureVersion;

    internal IReadOnlyList<Renderer> Renderers => renderers;

    internal LayerTable Layers => layers;

    /// <summary>Requests a new frame, because something looks different.</summary>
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
        // Cameras with the same depth stay in the order in which they were enabled.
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
        // The order of this list does not matter, so the last renderer can fill the gap.
        var last = renderers[^1];
        renderers[last.StageSlot = renderer.StageSlot] = last;
        renderers.RemoveAt(renderers.Count - 1);
    }

    internal SKSurface CreateSurface(int width, int height)
    {
        var info = PictureDecoder.ImageInfo(width, height);
        return Surface?.CreateSurface(info) ?? SKSurface.Create(info);
    }

    /// <summary>Lets all enabled cameras of a texture draw into it; returns false if there are none.</summary>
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

    /// <summary>Numbers all objects in the order of the hierarchy, if that has changed since the last call.</summary>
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
        var repaint = Surface.Repaint?.TryBegin(width, height) == true ? Surface.Repaint : null;
        Draw(canvas, width, height, repaint);
        repaint?.End();
        Surface.End();
        IdlePictures.Update();
    }

    /// <summary>Draws the present state of everything visible.</summary>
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
