/*
 * Makes cameras for rooms, all with the same angle and a very narrow field of view. LookAt sets
 * the screen size and places a camera at a distance from a point; LookAtAll works out the
 * distance, picture height and shift that make the room's bounds fill the picture, and builds on
 * LookAt.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Vyx2.Rooms;

namespace Gallery.Rooms;

/// <summary>Looks at rooms as the game's camera does.</summary>
internal static class RoomCamera
{
    private const float FieldOfView = 3f;

    public static Camera LookAt(Vector3 target, float distance, int width, int height)
    {
        App.Screen.Resize(width, height);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.FieldOfView = FieldOfView;
        camera.Near = 20f;
        camera.Far = 2000f;
        camera.Background = Color.Black;
        var eye = camera.Transform;
        eye.LocalEuler = new Vector3(30f, -45f, 0f);
        // Steps back from the target along the view, so the rotation has to be set before.
        eye.Position = target - eye.Forward * distance;
        return camera;
    }

    /// <summary>Shows exactly what a player can pan over.</summary>
    public static Camera LookAtAll(SceneObject room, int width)
    {
        var bounds = room.Get<RoomBounds>()!.Area;
        // Half the height over the tangent of half the angle: bounds 10 high need 5 / tan(1.5°),
        // about 191. The picture gets the proportions of the bounds.
        var camera = LookAt(Vector3.Zero, bounds.Height / 2f / MathF.Tan(FieldOfView / 2f * Maths.DegreesToRadians), width, (int)(width * bounds.Height / bounds.Width));
        // The centre of the bounds is measured across the view, not along the world's axes, so it
        // is turned into a world direction first.
        camera.Transform.Position += camera.Transform.LocalToWorldDirection(new Vector3(bounds.Center, 0f));
        return camera;
    }
}
