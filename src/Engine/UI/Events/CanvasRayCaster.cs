/*
 * Collects hits by searching canvases from their root object downwards. Cast picks the canvases
 * that can be seen at the point and the camera for each, then a Search walks the hierarchy and
 * tests the graphics against one ray. Hits are appended to the caller's list unsorted, with the
 * ranks and places needed to order them.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>
/// Finds the graphics at a point of the screen. They must be active, accept hits and be
/// inside all masks; their opacity makes no difference.
/// </summary>
internal sealed class CanvasRayCaster : IRayCaster
{
    public void Cast(Vector2 screenPoint, List<Hit> hits)
    {
        App.Stage.RefreshOrder();
        var renderers = App.Stage.Renderers;
        for (var i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not Canvas { HasOwnEntry: true, AreParentsOn: true } canvas || IsFlat(canvas.Transform.WorldScale))
                continue;

            var root = canvas.RootCanvas;
            var camera = root.Mode switch
            {
                CanvasMode.Overlay => null,
                CanvasMode.Camera => root.Camera.OrNull(),
                _ => root.Camera.OrNull() ?? App.Stage.MainCamera,
            };
            // The pattern also fails for null, so a canvas that needs a camera and has none is
            // skipped. So is one whose camera has a Target.
            if (root.Mode != CanvasMode.Overlay && camera is not { IsActiveAndEnabled: true, Target: null })
                continue;
            if (camera is not null && !camera.PixelArea.Contains(screenPoint))
                continue;

            new Search(canvas, camera, screenPoint, hits).Visit(canvas.Transform);
        }
    }

    /// <summary>Whether an object has no size. It cannot be hit, although the computation would place every point in its middle.</summary>
    private static bool IsFlat(Vector3 scale) => scale.X == 0f || scale.Y == 0f;

    private readonly struct Search(Canvas canvas, Camera? camera, Vector2 screenPoint, List<Hit> hits)
    {
        private readonly Ray ray = ScreenPoint.ToRay(screenPoint, camera);
        private readonly int rank = canvas.SortingRank;
        private readonly int place = canvas.SceneObject.HierarchyIndex;
        private readonly float depth = camera is null ? 0f : Vector3.Transform(canvas.SortPoint, camera.WorldToCamera).Z;

        public void Visit(Transform node)
        {
            var sceneObject = node.SceneObject;
            // Cast has checked the canvas's world scale, so the local scale is enough from there
            // down.
            if (!sceneObject.ActiveInHierarchy || IsFlat(node.LocalScale))
                return;

            Graphic? graphic = null;
            var components = sceneObject.Components;
            for (var i = 0; i < components.Count; i++)
            {
                var component = components[i];
                // Leaves out the whole branch. A nested canvas that merely inherits its sorting is
                // searched here as part of this one.
                if (component is Canvas nested && nested != canvas && (nested.OverridesSorting || !nested.IsActiveAndEnabled))
                    return;
                // Comes before the enabled check, so even a disabled canvas with TakesHits off
                // closes its branch.
                if (component is Canvas { TakesHits: false })
                    return;
                if (!component.IsActiveAndEnabled)
                    continue;
                // A refusal drops this object and everything below it, which is how a mask cuts
                // off its children.
                if (component is IHitFilter filter && !filter.Accepts(screenPoint, camera))
                    return;
                if (component is Graphic { TakesHits: true } found)
                    graphic = found;
            }

            // Tested only after the loop, because a filter may come after the graphic in the
            // component list. With several graphics on one object, the last one counts.
            if (graphic is not null)
                Test(graphic, node);
            for (var i = 0; i < node.ChildCount; i++)
                Visit(node.Children[i]);
        }

        private void Test(Graphic graphic, Transform node)
        {
            if (!ray.TryHitPlane(node.Position, node.Forward, out var distance))
                return;

            // The graphic judges the point in its own space, so rotated and scaled objects need no
            // special case.
            var point = ray.At(distance);
            var local = node.WorldToLocalPoint(point);
            if (!graphic.Hits(new Vector2(local.X, local.Y)))
                return;

            hits.Add(new Hit(node.SceneObject)
            {
                Camera = camera,
                Distance = camera is null ? 0f : distance,
                Point = point,
                IsUI = true,
                SortingRank = rank,
                SortingOrder = canvas.SortingOrder,
                Depth = depth,
                Place = (place, node.SceneObject.HierarchyIndex),
            });
        }
    }
}
