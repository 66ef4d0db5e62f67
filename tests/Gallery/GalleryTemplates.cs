using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Gallery;

/// <summary>The trees under templates/ of the content pack, each shown by itself.</summary>
internal sealed class GalleryTemplates : IGalleryKind
{
    private readonly string folder = Path.Combine(App.Runtime.Options.ContentFolder, "templates");

    public string Title => "templates";

    public IEnumerable<string> Names => !Directory.Exists(folder)
        ? []
        : Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'));

    public Task Show(string name)
    {
        var template = App.Resources.Load<Template>("templates/" + name);
        if (template.Root.Transform is RectTransform && template.Root.Get<Canvas>() is null)
        {
            var camera = ScreenCanvas.AddCamera();
            camera.Clear = CameraClear.Color;
            template.Instantiate(ScreenCanvas.Add(camera).Transform);
            return Task.CompletedTask;
        }

        template.Instantiate();
        GalleryScenes.AddMissingCamera();
        return Task.CompletedTask;
    }
}
