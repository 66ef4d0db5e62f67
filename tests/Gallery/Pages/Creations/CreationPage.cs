/*
 * Shows the sample creation by turning it into bytes and letting a UGCViewer load them. Show
 * starts the framework and the avatars before it makes the viewer, while AddViewer only builds
 * camera and viewer, so PageEditorPage can use it too after the same start.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Gallery.Offline;
using Vyx2.Avatars;
using Vyx2.Creations;
using Zephra.Core;

namespace Gallery.Pages;

/// <summary>The sample creation, as another player's client builds it from its bytes.</summary>
internal static class CreationPage
{
    public static void Show()
    {
        OfflineFramework.Start();
        AvatarSetup.Initialize();
        var viewer = AddViewer();
        // The size is half the height of the view. On a narrow screen it grows so that the width
        // still fits: an aspect of 0.5 turns 5 into 10, which leaves 5 to each side. Wide screens
        // keep 5.
        viewer.SnapshotCamera!.OrthographicSize *= MathF.Max(1f, 1f / viewer.SnapshotCamera.Aspect);
        // Show does not wait for the load; the message is for the case that it fails.
        viewer.Load(SerializationUtility.Serialize(SampleCreation.Create()), 1, null, CancellationToken.None).Detach("The creation was not shown");
    }

    public static UGCViewer AddViewer()
    {
        var camera = new SceneObject("camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0f, 0f, -200f);
        camera.IsOrthographic = true;
        camera.OrthographicSize = 5f;
        // All bits set, so the camera draws all layers.
        camera.Mask = ~0;
        camera.Background = Color.FromBytes(0xFF, 0xF4, 0xE6);

        var viewer = new SceneObject("viewer").AddComponent<UGCViewer>();
        viewer.ElementFactory = App.Resources.Load<UGCElementFactory>("config/UGCElementFactory");
        viewer.SnapshotCamera = camera;
        viewer.ShowGifted = true;
        return viewer;
    }
}
