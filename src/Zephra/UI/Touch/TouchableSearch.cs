/*
 * Keeps the registered touchables and picks the one that receives a new touch. GiveToTouchable
 * casts a ray through each camera in use, collects the touchables hit, and hands the touch to the
 * best one. Add makes sure beforehand that there is a collider to hit, and TouchablesOf leads from
 * a collider back to its touchables.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Physics;

namespace Zephra.UI;

/// <summary>Finds the object that a new touch is meant for: by priority, then by distance, unless the UI lies in front of it.</summary>
internal sealed class TouchableSearch
{
    private const string HitArea = "TouchSceneObject";

    public List<Touchable> Touchables { get; } = [];

    /// <summary>Cameras through which nothing can be touched.</summary>
    public HashSet<Camera> DisabledSpaces { get; } = [];

    /// <summary>Registers a touchable. If it has no collider, it gets a box around its parts.</summary>
    public void Add(Touchable touchable)
    {
        if (Touchables.Contains(touchable))
            return;

        Touchables.Add(touchable);
        if (touchable.Get<BoxCollider2D>() is null && touchable.Transform.Find(HitArea) is null)
            AddHitArea(touchable);
    }

    public void GiveToTouchable(TouchData touch)
    {
        var found = new List<(Touchable Touchable, Camera Camera, Vector3 Point, float Distance)>();
        // Each camera is cast through once, however many touchables share it.
        foreach (var camera in Touchables.Select(touchable => touchable.View).OfType<Camera>().Distinct().Except(DisabledSpaces))
        {
            var ray = camera.ScreenRay(touch.GetPoint());
            foreach (var (collider, point) in App.Physics.FlatHits(ray))
            {
                foreach (var touchable in TouchablesOf(collider))
                {
                    // An object seen by several cameras counts only through its own, so its
                    // distance is measured from the right one.
                    if (touchable.IsActiveAndEnabled && touchable.IsTouchable && touchable.View == camera && Touchables.Contains(touchable))
                        found.Add((touchable, camera, point, Vector3.Distance(ray.Origin, point)));
                }
            }
        }

        if (found.Count == 0)
            return;

        // Priority 2 at distance 9 beats priority 1 at distance 3; distance decides only between
        // equal priorities.
        var best = found.OrderByDescending(hit => hit.Touchable.Priority).ThenBy(hit => hit.Distance).First();
        // UI at the same distance also wins, and the touch then stays without a touchable.
        if (App.Events.RayCastAll(touch.DownPos).Exists(hit => hit.IsUI && hit.Distance <= best.Distance))
            return;

        // The touch is filled in before TouchDown, because a draggable may start there and reads
        // the plane for its offset.
        touch.MyTouchable = best.Touchable;
        touch.TouchCam = best.Camera;
        touch.DownPlanePos = best.Point;
        touch.TouchPlane = TouchPlanes.Facing(best.Camera, best.Point);
        best.Touchable.TouchDown(touch);
    }

    /// <summary>
    /// A generated hit area is a child without touchables of its own, so its parent is asked.
    /// </summary>
    private static List<Touchable> TouchablesOf(BoxCollider2D collider) =>
        (collider.Name == HitArea ? collider.Transform.Parent!.SceneObject : collider.SceneObject).GetAll<Touchable>();

    private static void AddHitArea(Touchable touchable)
    {
        var parts = touchable.GetAllInChildren<BoxCollider2D>().FindAll(part => part.IsActiveAndEnabled).ConvertAll(part => part.Bounds);
        var size = parts.Count > 0 ? parts.Aggregate((all, part) => all.Encapsulate(part)).Size : Vector3.One;
        var scale = touchable.Transform.WorldScale.X;

        var area = new SceneObject(HitArea, touchable.Transform);
        // Dividing by the parent's scale cancels it: a size of 4 under a scale of 2 becomes 2. A
        // scale of zero cannot be divided by, so the size is used unchanged.
        area.Transform.LocalScale = scale == 0f ? size : size / scale;
        area.AddComponent<BoxCollider2D>();
    }
}
