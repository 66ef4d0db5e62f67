/*
 * Turns a screen point into pointer hits by casting a ray through each camera that has no target
 * and whose pixel area contains the point.
 */
using System.Numerics;
using Engine.UI;

namespace Engine.Physics;

/// <summary>Finds the colliders under the pointer, as seen by the cameras that show them.</summary>
internal sealed class ColliderRayCaster(PhysicsWorld physics) : IRayCaster
{
    public void Cast(Vector2 screenPoint, List<Hit> hits)
    {
        if (physics.Colliders.Count == 0)
            return;

        foreach (var camera in App.Stage.Cameras)
        {
            if (camera.Target is not null || !camera.PixelArea.Contains(screenPoint))
                continue;

            // The hits are sorted by distance for one camera only; those of several cameras follow
            // in camera order.
            foreach (var hit in physics.RayCastAll(camera.ScreenRay(screenPoint), camera.Far, camera.Mask))
            {
                // RayCastAll returns triggers too, so they are dropped here and a solid collider
                // behind one is still hit.
                if (hit.Collider.IsTrigger)
                    continue;

                hits.Add(new Hit(hit.Collider.SceneObject)
                {
                    Camera = camera,
                    Distance = hit.Distance,
                    Point = hit.Point,
                    SortingRank = App.Layers.SortingRank("Default"),
                    Depth = camera.WorldToScreen(hit.Point).Z,
                });
            }
        }
    }
}
