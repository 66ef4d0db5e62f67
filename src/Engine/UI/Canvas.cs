using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>
/// Draws the graphics below it as one entry of its camera's list, in hierarchy order. Masks and groups above a canvas
/// with its own sorting do not clip it, but the groups' alpha counts.
/// </summary>
public sealed class Canvas : Renderer
{
    /// <summary>Side of the square that always fits on the screen, in canvas units.</summary>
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

    /// <summary>The camera that shows the canvas and that its size follows.</summary>
    public Camera? Camera
    {
        get => camera.OrNull();
        set => Set(ref camera, value);
    }

    /// <summary>How far in front of the camera the canvas stands.</summary>
    public float PlaneDistance
    {
        get => planeDistance;
        set => Set(ref planeDistance, value);
    }

    /// <summary>Whether the pointer meets the graphics of this canvas.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>Gives a nested canvas a place of its own in the camera's list.</summary>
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

    /// <summary>Pixels in a canvas unit.</summary>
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

    /// <summary>In units. On a target that is nearly square, a root canvas shrinks what it shows to have that much room.</summary>
    public float LeastLongSide { get; set; } = ReferenceSize;

    public override Bounds Bounds
    {
        get
        {
            var root = RootCanvas;
            return root.mode == CanvasMode.World ? content.Bounds() : Bounds.OfPlane(root.RectTransform.Area, root.Transform.LocalToWorld);
        }
    }

    /// <summary>All canvases of a screen lie in one plane, so that rounding never decides between them.</summary>
    public override Vector3 SortPoint => RootCanvas is { Mode: not CanvasMode.World } root ? root.Transform.Position : Transform.Position;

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

    /// <summary>Fits a root canvas to what it is shown on; one height of the view is the canvas's height.</summary>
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
