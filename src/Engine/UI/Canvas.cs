using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>
/// Draws all graphics below it in the order of the hierarchy. Its camera sorts it among the other renderers. If a
/// nested canvas has its own sorting, masks above it do not clip it, but the alpha of groups above it still applies.
/// </summary>
public sealed class Canvas : Renderer
{
    /// <summary>The side length, in canvas units, of a square that always fits on the screen.</summary>
    private const float ReferenceSize = 1000f;

    private readonly CanvasContent content;
    private CanvasMode mode = CanvasMode.Camera;
    private Camera? camera;
    private float planeDistance = 1f;
    private bool overridesSorting;
    private Canvas? parentCanvas;
    private int seenStructure = -1;

    public Canvas() => content = new CanvasContent(this);

    public CanvasMode Mode
    {
        get => mode;
        set => Set(ref mode, value);
    }

    /// <summary>The camera that shows the canvas, which takes on the size of the camera's view.</summary>
    public Camera? Camera
    {
        get => camera.OrNull();
        set => Set(ref camera, value);
    }

    /// <summary>The distance between the camera and the canvas.</summary>
    public float PlaneDistance
    {
        get => planeDistance;
        set => Set(ref planeDistance, value);
    }

    /// <summary>Whether the pointer can hit the graphics of this canvas.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>Whether a nested canvas is sorted independently of the canvas around it.</summary>
    public bool OverridesSorting
    {
        get => overridesSorting;
        set
        {
            if (value == overridesSorting)
                return;

            overridesSorting = value;
            App.Stage.MarkStructureChanged();
        }
    }

    public Canvas? ParentCanvas
    {
        get
        {
            var structure = App.Stage.StructureVersion;
            if (structure != seenStructure)
            {
                seenStructure = structure;
                parentCanvas = Transform.Parent?.SceneObject.GetInParents<Canvas>(includeInactive: true);
            }

            return parentCanvas;
        }
    }

    public Canvas RootCanvas => ParentCanvas?.RootCanvas ?? this;

    public bool IsRoot => ParentCanvas is null;

    /// <summary>Pixels per canvas unit.</summary>
    public float ScaleFactor
    {
        get
        {
            var root = RootCanvas;
            if (root.mode == CanvasMode.World)
                return 1f;

            var size = root.TargetSize;
            return MathF.Min(MathF.Min(size.X, size.Y) / ReferenceSize, MathF.Max(size.X, size.Y) / root.LeastLongSide);
        }
    }

    /// <summary>
    /// The fewest canvas units along the longer side of the screen. On a nearly square screen, a
    /// root canvas shrinks its content to get that much room.
    /// </summary>
    public float LeastLongSide { get; set; } = ReferenceSize;

    public override Bounds Bounds
    {
        get
        {
            var root = RootCanvas;
            return root.mode == CanvasMode.World ? content.Bounds() : Bounds.OfPlane(root.RectTransform.Area, root.Transform.LocalToWorld);
        }
    }

    /// <summary>The same point for a canvas and all that are nested in it. They lie in one plane, so rounding errors could otherwise change their order.</summary>
    public override Vector3 SortPoint => RootCanvas.Transform.Position;

    internal bool IsOverlay => HasOwnEntry && RootCanvas.mode == CanvasMode.Overlay && AreParentsOn;

    internal bool HasOwnEntry => overridesSorting || IsRoot;

    internal bool AreParentsOn => ParentCanvas is not { } parent || (parent.IsActiveAndEnabled && parent.AreParentsOn);

    private Vector2 TargetSize => mode == CanvasMode.Camera && Camera is { } viewer
        ? Vector2.Max(viewer.PixelArea.Size, Vector2.One)
        : App.Screen.Size;

    internal override bool IsSeenBy(Camera viewer)
    {
        if (!HasOwnEntry)
            return false;

        var root = RootCanvas;
        return (root.mode == CanvasMode.World || (root.mode == CanvasMode.Camera && root.Camera == viewer)) && AreParentsOn;
    }

    /// <summary>Fits a root canvas to the screen or to the view of its camera, so that its height is that of the view.</summary>
    internal void FitToTarget()
    {
        if (mode == CanvasMode.World || !SceneObject.ActiveInHierarchy || !IsRoot)
            return;

        var rect = RectTransform;
        var factor = ScaleFactor;
        var size = TargetSize / factor;
        rect.SizeDelta = size;
        if (mode == CanvasMode.Overlay)
        {
            rect.WorldScale = new Vector3(factor);
            rect.Position = new Vector3(TargetSize * rect.Pivot, 0f);
        }
        else if (Camera is { } viewer)
        {
            var view = viewer.Transform;
            var halfHeight = viewer.IsOrthographic
                ? viewer.OrthographicSize
                : planeDistance * MathF.Tan(viewer.FieldOfView * Maths.DegreesToRadians / 2f);
            rect.WorldScale = new Vector3(2f * halfHeight / size.Y);
            rect.Rotation = view.Rotation;
            rect.Position = view.Position + view.Forward * planeDistance;
        }
    }

    protected internal override void OnAttached()
    {
        SceneObject.MakeRect();
        App.Layout.Add(this);
    }

    protected internal override void Draw(DrawContext context) => content.Draw(context);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        App.Stage.MarkStructureChanged();
        FitToTarget();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        App.Stage.MarkStructureChanged();
    }

    protected override void Release()
    {
        App.Layout.Remove(this);
        base.Release();
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        MarkChanged();
        FitToTarget();
    }
}
