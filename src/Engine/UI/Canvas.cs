using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

public enum CanvasMode
{
    Overlay = 0,
    Camera = 1,
    World = 2,
}

/// <summary>Draws the graphics below it as one entry of its camera's list, in hierarchy order.</summary>
public sealed class Canvas : Renderer
{
    /// <summary>Side of the square that always fits on the screen, in canvas units.</summary>
    private const float ReferenceSize = 1000f;

    private bool overridesSorting;

    public CanvasMode Mode { get; set; } = CanvasMode.Camera;

    /// <summary>The camera that shows the canvas and that its size follows.</summary>
    public Camera? Camera { get; set; }

    /// <summary>How far in front of the camera the canvas stands.</summary>
    public float PlaneDistance { get; set; } = 1f;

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
            MarkChanged();
        }
    }

    public Canvas? ParentCanvas => Transform.Parent?.SceneObject.GetInParents<Canvas>(includeInactive: true);

    public Canvas RootCanvas => ParentCanvas?.RootCanvas ?? this;

    public bool IsRoot => ParentCanvas is null;

    /// <summary>Pixels in a canvas unit.</summary>
    public float ScaleFactor => Mode == CanvasMode.World
        ? 1f
        : MathF.Min(TargetSize.X / ReferenceSize, TargetSize.Y / ReferenceSize);

    public override Bounds Bounds => Bounds.OfPlane(RectTransform.Area, Transform.LocalToWorld);

    internal bool IsOverlay => RootCanvas.Mode == CanvasMode.Overlay && HasOwnEntry;

    private bool HasOwnEntry => OverridesSorting || IsRoot;

    private Vector2 TargetSize => Camera?.PixelArea.Size ?? App.Screen.Size;

    internal override bool IsSeenBy(Camera camera)
    {
        var root = RootCanvas;
        return HasOwnEntry && (root.Mode == CanvasMode.World || (root.Mode == CanvasMode.Camera && root.Camera == camera));
    }

    /// <summary>Fits a root canvas to what it is shown on.</summary>
    internal void FitToTarget()
    {
        if (!IsRoot || Mode == CanvasMode.World)
            return;

        var rect = RectTransform;
        var size = TargetSize / ScaleFactor;
        rect.SizeDelta = size;
        if (Mode == CanvasMode.Overlay)
        {
            rect.LocalScale = new Vector3(ScaleFactor);
            rect.LocalPosition = new Vector3(TargetSize * rect.Pivot, 0f);
        }
        else if (Camera.IsAlive())
        {
            rect.LocalScale = new Vector3(2f * Camera.OrthographicSize / size.Y);
            rect.Rotation = Camera.Transform.Rotation;
            rect.Position = Camera.Transform.Position + Camera.Transform.Forward * PlaneDistance;
        }
    }

    protected internal override void OnAttached() => SceneObject.MakeRect();

    protected internal override void Draw(DrawContext context) => DrawTree(context, Transform, 1f);

    private void DrawTree(DrawContext context, Transform node, float alpha)
    {
        if (!node.SceneObject.ActiveInHierarchy)
            return;
        if (node != Transform && node.SceneObject.Get<Canvas>() is { OverridesSorting: true, IsActiveAndEnabled: true })
            return;

        if (node.SceneObject.Get<Graphic>() is { IsActiveAndEnabled: true } graphic)
        {
            context.SetPlane(node.LocalToWorld);
            graphic.Paint(context, alpha);
        }

        for (var i = 0; i < node.ChildCount; i++)
            DrawTree(context, node.Children[i], alpha);
    }
}
