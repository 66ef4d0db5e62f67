using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Creates the camera that shows the user interface, and canvases that fill its view.</summary>
public static class ScreenCanvas
{
    /// <summary>Creates a camera that sees only the UI layer and draws over the picture of other cameras. Its view is 12 units high.</summary>
    public static Camera AddCamera(string name = "UI camera")
    {
        var camera = new SceneObject(name) { Layer = LayerTable.UI }.AddComponent<Camera>();
        camera.Transform.LocalPosition = new Vector3(0f, 0f, -10f);
        camera.IsOrthographic = true;
        camera.OrthographicSize = 6f;
        camera.Mask = 1 << LayerTable.UI;
        camera.Clear = CameraClear.DepthOnly;
        camera.Depth = 10f;
        return camera;
    }

    public static Canvas Add(Camera camera, string name = "Canvas")
    {
        var canvas = new SceneObject(name, rect: true) { Layer = LayerTable.UI }.AddComponent<Canvas>();
        canvas.Camera = camera;
        return canvas;
    }
}
