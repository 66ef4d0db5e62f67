/*
 * Switches to the editor scene at a click and loads the default home template into the RoomViewer
 * found there.
 */
using Engine.UI;
using Vyx2.Rooms;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>A small test scene without a player. Its button opens an empty home.</summary>
public sealed class MyHomeBrowserContext : SceneContextBase
{
    private const string EditorScene = "MyHomeEditor";

    public Button CreateButton { get; set; } = null!;

    public Button CloseButton { get; set; } = null!;

    protected override void OnLoaded()
    {
        base.OnLoaded();
        CreateButton.Clicked.Add(Create);
    }

    private static void Create()
    {
        // Subscribed before the change is requested, so that the load cannot be missed.
        Managers.SceneManager.SceneLoaded += FillEditor;
        Managers.SceneManager.ChangeTo(EditorScene, reloadIfSameAsCurrent: true);
    }

    private static void FillEditor(SceneContextData scene)
    {
        // Unsubscribes at the first call; otherwise each later scene load would fill a room again.
        Managers.SceneManager.SceneLoaded -= FillEditor;
        App.Scenes.Find<RoomViewer>()?.LoadFromAsset(ConfigProvider.Instance.MyHomeConfig.DefaultMyHomeTemplate, CancellationToken.None).Detach("An empty home did not load");
    }
}
