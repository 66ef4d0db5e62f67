/*
 * Lists the layouts of the content folder and opens one on the "Front" layer. The constructor
 * loads the offline settings, and Show starts the framework before it touches the UI manager, then
 * waits until the screen reports success or failure.
 */
using Engine;
using Engine.Drawing;
using Gallery.Offline;
using Zephra.Core;
using Zephra.UI;

namespace Gallery;

/// <summary>The screens that layout files describe, by their ui id or by the name of the file.</summary>
internal sealed class GalleryLayouts : IGalleryKind
{
    private readonly string folder = Path.Combine(App.Runtime.Options.ContentFolder, "layouts");

    public GalleryLayouts() => OfflineFramework.LoadSettings();

    public string Title => "layouts";

    public IEnumerable<string> Names => Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories)
        .Select(file => Path.GetFileNameWithoutExtension(file))
        .Where(name => name != "ui_resource_id_map")
        .Concat(UIResourceIdMap.GetMap().Keys);

    public async Task Show(string name)
    {
        OfflineFramework.Start();
        var screens = Managers.UIManager;
        screens.Camera.Clear = CameraClear.Color;
        screens.Camera.Background = new Color(0.5f, 0.72f, 0.75f);

        // An id in the map wins over a layout file of the same name.
        var isId = UIResourceIdMap.GetMap().ContainsKey(name);
        var screen = isId ? screens.OpenById(name, "Front") : screens.OpenByResourceId<UILoadable>(name, name, "Front");
        // Whichever event comes first settles the wait; the Try methods let later ones pass
        // without throwing.
        var shown = new TaskCompletionSource();
        screen.Loaded += _ => shown.TrySetResult();
        screen.Failed += _ => shown.TrySetException(new DamagedContentException(name, "the screen did not load."));
        await shown.Task;
    }
}
