using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Zephra.Core;

/// <summary>Creates the cameras and canvases that a UI needs.</summary>
public static class SceneObjectCreator
{
    public const string UICameraTag = "zephra-ui-camera";

    /// <summary>Creates a camera that draws over the pictures of other cameras.</summary>
    public static Camera CreateCamera(
        string name, bool orthographic, int cullingMask, Vector3 position, int depth = 0, int size = 6, string? tag = null)
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.Position = position;
        if (!string.IsNullOrWhiteSpace(tag))
            sceneObject.Tag = tag;

        var camera = sceneObject.AddComponent<Camera>();
        camera.IsOrthographic = orthographic;
        camera.OrthographicSize = size;
        camera.Mask = cullingMask;
        camera.Clear = CameraClear.DepthOnly;
        camera.Background = Color.Black;
        camera.Depth = depth;
        return camera;
    }

    /// <summary>Creates a canvas, on a new object unless one is given.</summary>
    /// <param name="createDependencies">Whether the canvas gets the scene's UI camera, or a new one if there is none.</param>
    public static Canvas CreateCanvas(SceneObject? canvasObject = null, bool createDependencies = false)
    {
        canvasObject ??= new SceneObject("Canvas", rect: true) { Layer = LayerTable.UI };
        var canvas = canvasObject.AddComponent<Canvas>();
        if (createDependencies)
        {
            canvas.Camera = GetExistingUICameraInScene()
                ?? CreateCamera("UICamera", orthographic: true, Constants.UICameraCullingMask, Constants.DefaultCameraPosition, tag: UICameraTag);
        }

        return canvas;
    }

    /// <summary>The first camera that shows nothing but the UI.</summary>
    public static Camera? GetExistingUICameraInScene() =>
        App.Scenes.FindAll<Camera>().Find(camera => camera.Mask == Constants.UICameraCullingMask);
}
