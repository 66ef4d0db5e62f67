using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Draws everything that is visible along its forward axis, from back to front.</summary>
public sealed class Camera : Component
{
    public const string MainTag = "main camera";

    private readonly DrawContext context = new();
    private readonly DrawList visible = new();
    private float depth;
    private float? ownAspect;

    public float Depth
    {
        get => depth;
        set
        {
            if (value == depth)
                return;

            depth = value;
            if (IsActiveAndEnabled)
                App.Stage.SortCameras();
        }
    }

    /// <summary>The object layers that the camera sees, one bit for each.</summary>
    public int Mask
    {
        get;
        set => Set(ref field, value);
    } = -1;

    public CameraClear Clear
    {
        get;
        set => Set(ref field, value);
    } = CameraClear.Color;

    public Color Background
    {
        get;
        set => Set(ref field, value);
    } = new(0.19f, 0.3f, 0.47f, 0f);

    /// <summary>The part of the target that the camera fills, in fractions from 0 to 1.</summary>
    public Rect Viewport
    {
        get;
        set => Set(ref field, value);
    } = new(0f, 0f, 1f, 1f);

    public float Near
    {
        get;
        set => Set(ref field, value);
    } = 0.3f;

    public float Far
    {
        get;
        set => Set(ref field, value);
    } = 1000f;

    public bool IsOrthographic
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Half the height of an orthographic view, in world units.</summary>
    public float OrthographicSize
    {
        get;
        set => Set(ref field, value);
    } = 5f;

    /// <summary>The vertical angle of a perspective view, in degrees.</summary>
    public float FieldOfView
    {
        get;
        set => Set(ref field, value);
    } = 60f;

    /// <summary>The texture to draw into; null for the screen.</summary>
    public RenderTexture? Target
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Width divided by height of the view. It follows the target until it is set.</summary>
    [NotAuthored]
    public float Aspect
    {
        get => ownAspect ?? PixelArea.Width / Math.Max(1f, PixelArea.Height);
        set => Set(ref ownAspect, value);
    }

    /// <summary>The part of the target that the camera fills, in pixels from the lower-left corner.</summary>
    public Rect PixelArea
    {
        get
        {
            var size = Target is null ? App.Screen.Size : new Vector2(Target.Width, Target.Height);
            return new Rect(Viewport.Min * size, Viewport.Size * size);
        }
    }

    /// <summary>Converts world positions to the camera's space, in which z is the distance along the view direction.</summary>
    public Matrix4x4 WorldToCamera
    {
        get
        {
            var inverse = Quaternion.Inverse(Transform.Rotation);
            return Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(inverse);
        }
    }

    /// <summary>
    /// Converts positions in the camera's space to x and y from -1 to 1, after division by w. z
    /// remains the distance along the view direction.
    /// </summary>
    public Matrix4x4 Projection
    {
        get
        {
            if (IsOrthographic)
                return Matrix4x4.CreateScale(1f / (OrthographicSize * Aspect), 1f / OrthographicSize, 1f);

            var slope = 1f / MathF.Tan(FieldOfView * Maths.DegreesToRadians / 2f);
            return new Matrix4x4(slope / Aspect, 0f, 0f, 0f, 0f, slope, 0f, 0f, 0f, 0f, 1f, 1f, 0f, 0f, 0f, 0f);
        }
    }

    /// <summary>Converts a world position to pixels. The z of the result is the distance along the view direction.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector3.Transform(point - Transform.Position, Quaternion.Inverse(Transform.Rotation));
        var projected = Vector4.Transform(new Vector4(seen, 1f), Projection);
        var w = projected.W == 0f ? 1e-6f : projected.W;
        var at = PixelArea.At(new Vector2(projected.X / w * 0.5f + 0.5f, projected.Y / w * 0.5f + 0.5f));
        return new Vector3(at, seen.Z);
    }

    /// <summary>Converts a position in pixels to a world position. The z of the point is the wanted distance along the view direction.</summary>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        var area = PixelArea;
        var x = (point.X - area.X) / area.Width * 2f - 1f;
        var y = (point.Y - area.Y) / area.Height * 2f - 1f;
        var halfHeight = IsOrthographic ? OrthographicSize : MathF.Tan(FieldOfView * Maths.DegreesToRadians / 2f) * point.Z;
        var seen = new Vector3(x * halfHeight * Aspect, y * halfHeight, point.Z);
        return Transform.Position + Vector3.Transform(seen, Transform.Rotation);
    }

    public Vector3 WorldToViewport(Vector3 point)
    {
        var screen = WorldToScreen(point);
        var area = PixelArea;
        return new Vector3((screen.X - area.X) / area.Width, (screen.Y - area.Y) / area.Height, screen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point) =>
        ScreenToWorld(new Vector3(PixelArea.At(new Vector2(point.X, point.Y)), point.Z));

    /// <summary>The ray through a point of the screen, starting at the near plane.</summary>
    public Ray ScreenRay(Vector2 point)
    {
        var near = ScreenToWorld(new Vector3(point, Near));
        var further = ScreenToWorld(new Vector3(point, Near + 1f));
        return new Ray(near, Maths.Normalise(further - near));
    }

    /// <summary>
    /// Finds all sprites and skeletons that have something visible at a point of the screen, even
    /// if others cover it. The frontmost comes first.
    /// </summary>
    public List<PaintedRenderer> PaintedAt(Vector2 point)
    {
        var (ray, forward) = (ScreenRay(point), Transform.Forward);
        var painted = new List<(PaintedRenderer Renderer, float Distance)>();
        App.Stage.RefreshOrder();
        foreach (var renderer in App.Stage.Renderers)
        {
            if (renderer is PaintedRenderer one && (Mask & (1 << one.SceneObject.Layer)) != 0 && one.IsSeenBy(this) && one.IsPaintedAt(ray, out var sortPoint))
                painted.Add((one, Vector3.Dot(sortPoint - Transform.Position, forward)));
        }

        return [.. painted.OrderByDescending(one => one.Renderer.SortingRank).ThenByDescending(one => one.Renderer.SortingOrder)
            .ThenBy(one => one.Distance).ThenByDescending(one => one.Renderer.HierarchyOrder).Select(one => one.Renderer)];
    }

    /// <summary>Draws the present state of the scene once into the target texture.</summary>
    public void Render()
    {
        if (Target is null)
            throw new InvalidOperationException("A camera without a target texture is drawn with the frame.");

        DrawTo(Target.Canvas, Target.Width, Target.Height);
        Target.MarkDrawn();
    }

    /// <summary>Draws the view once into a new texture of the given size. Transparent parts of the picture get alpha 0.</summary>
    public Texture TakePicture(int width, int height)
    {
        var before = Target;
        var target = new RenderTexture(width, height);
        Target = target;
        try
        {
            Render();
            var picture = new Texture(width, height);
            picture.SetRawData(target.GetRawData());
            return picture;
        }
        finally
        {
            Target = before;
            target.DestroyNow();
        }
    }

    /// <param name="repaint">Records what has changed; null if the whole picture is painted anyway.</param>
    internal void DrawTo(SKCanvas canvas, int width, int height, Repaint? repaint = null)
    {
        var pixels = new SKRect(Viewport.XMin * width, (1f - Viewport.YMax) * height, Viewport.XMax * width, (1f - Viewport.YMin) * height);
        canvas.ResetMatrix();
        canvas.Save();
        canvas.ClipRect(pixels);
        if (Clear == CameraClear.Color)
        {
            canvas.Clear(Background.ToSkia());
            var signature = default(Signature);
            signature.Add(Background);
            repaint?.Add(this, signature, pixels);
        }

        var (origin, turn) = (Transform.Position, Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.Rotation)));
        context.Begin(canvas, repaint, this, origin, turn * Projection * ToScreen(pixels), height);
        Collect(origin, turn);
        visible.Draw(context);
        context.End();
        canvas.Restore();
        canvas.ResetMatrix();
    }

    protected override void OnEnabled() => App.Stage.Add(this);

    protected override void OnDisabled() => App.Stage.Remove(this);

    protected override void OnRemoved() => context.Dispose();

    /// <summary>Converts x and y from -1..1 to pixels with y pointing down, before the division by w.</summary>
    private static Matrix4x4 ToScreen(SKRect pixels) => new(
        pixels.Width / 2f, 0f, 0f, 0f,
        0f, -pixels.Height / 2f, 0f, 0f,
        0f, 0f, 1f, 0f,
        pixels.MidX, pixels.MidY, 0f, 1f);

    private static void Set<T>(ref T place, T value)
    {
        if (EqualityComparer<T>.Default.Equals(place, value))
            return;

        place = value;
        App.Current?.Stage.MarkChanged();
    }

    private void Collect(Vector3 origin, in Matrix4x4 turn)
    {
        var stage = App.Stage;
        stage.RefreshOrder();
        var renderers = stage.Renderers;
        for (var i = 0; i < renderers.Count; i++)
        {
            try
            {
                AddIfInView(renderers[i], origin, turn);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{renderers[i]} could not be found in the view");
            }
        }
    }

    private void AddIfInView(Renderer renderer, Vector3 origin, in Matrix4x4 turn)
    {
        if ((Mask & (1 << renderer.SceneObject.Layer)) == 0 || !renderer.IsSeenBy(this))
            return;

        // Relative to the camera, distances stay exact even far from the world's origin.
        var bounds = renderer.Bounds;
        if (!IsInView(Vector3.Transform(bounds.Center - origin, turn), bounds.Size.Length() / 2f))
            return;

        for (int strip = 0, strips = renderer.StripCount; strip < strips; strip++)
            visible.Add(renderer, Vector3.Transform(renderer.SortPointOf(strip) - origin, turn).Z, strip);
    }

    private bool IsInView(Vector3 center, float radius)
    {
        if (center.Z + radius < Near || center.Z - radius > Far)
            return false;

        var halfHeight = IsOrthographic ? OrthographicSize : MathF.Tan(FieldOfView * Maths.DegreesToRadians / 2f) * (center.Z + radius);
        var slack = IsOrthographic ? radius : radius * 2f;
        return MathF.Abs(center.Y) <= halfHeight + slack && MathF.Abs(center.X) <= halfHeight * Aspect + slack;
    }
}
