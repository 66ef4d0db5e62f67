/*
 * Lists the template files of the content folder and puts a single one on the stage, either inside
 * the offline UI framework or directly in the world, depending on its root.
 */
using ContentFormat;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Gallery.Offline;
using Zephra.Core;

namespace Gallery;

/// <summary>The trees under templates/ of the content pack, each shown by itself.</summary>
internal sealed class GalleryTemplates : IGalleryKind
{
    private readonly string folder = Path.Combine(App.Runtime.Options.ContentFolder, "templates");

    public string Title => "templates";

    /// <summary>
    /// A file shop/card.json is passed on as "templates/shop/card" and loses the prefix again
    /// afterwards, since Show adds it back.
    /// </summary>
    public IEnumerable<string> Names => !Directory.Exists(folder)
        ? []
        : Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'))
            .Select(path => Wings.Without("templates/" + path)["templates/".Length..]);

    public Task Show(string name)
    {
        var template = App.Resources.Load<Template>("templates/" + name);
        // A rect root without its own canvas needs a UI layer as its parent.
        if (template.Root.Transform is RectTransform && template.Root.Get<Canvas>() is null)
        {
            OfflineFramework.Start();
            Managers.UIManager.Camera.Clear = CameraClear.Color;
            Managers.UIManager.Camera.Background = new Color(0.5f, 0.72f, 0.75f);
            template.Instantiate(Managers.UIManager.GetLayer("Front"));
            return Task.CompletedTask;
        }

        template.Instantiate();
        // Must follow Instantiate, as the template may bring a camera of its own.
        GalleryScenes.AddMissingCamera();
        return Task.CompletedTask;
    }
}
