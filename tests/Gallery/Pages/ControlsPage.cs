using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Gallery.Pages;

/// <summary>The engine's own parts together on one screen.</summary>
internal static class ControlsPage
{
    public static void Show()
    {
        var camera = new SceneObject("ui camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0f, 0f, -10f);
        camera.IsOrthographic = true;
        camera.OrthographicSize = 6f;
        camera.Background = Color.FromBytes(74, 108, 140);
        var canvas = new SceneObject("canvas").AddComponent<Canvas>();
        canvas.Camera = camera;
        var box = new SceneObject("box", canvas.Transform, rect: true).AddComponent<Box>();
        box.Color = Color.FromBytes(250, 190, 90);
        box.RectTransform.SizeDelta = new Vector2(400f, 200f);
    }

    private sealed class Box : Graphic
    {
        protected override void BuildMesh(TriangleMesh target) => target.AddQuad(RectTransform.Area, default, default, Color.White);
    }
}
