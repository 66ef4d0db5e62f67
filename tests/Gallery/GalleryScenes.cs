using System.Numerics;
using Engine;
using Engine.Drawing;
using Gallery.Offline;

namespace Gallery;

/// <summary>The scenes of the content pack as they stand when they have loaded.</summary>
internal sealed class GalleryScenes : IGalleryKind
{
    public string Title => "scenes";

    public IEnumerable<string> Names => App.Scenes.Source?.Names ?? [];

    public async Task Show(string name)
    {
        // The other scenes start the framework themselves, or need none.
        if (name == "ContentTester")
            OfflineFramework.Start();
        await App.Scenes.Load(name).Completion;
        AddMissingCamera();
    }

    /// <summary>Looks at the middle of the world, for things that are usually seen by another scene's camera.</summary>
    public static void AddMissingCamera()
    {
        if (App.Stage.Cameras.Count > 0)
            return;

        var camera = new SceneObject("gallery camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0f, 0f, -10f);
        camera.IsOrthographic = true;
    }
}
