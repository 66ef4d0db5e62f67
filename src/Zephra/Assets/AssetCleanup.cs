namespace Zephra.Assets;

/// <summary>Frees the memory of pictures that are no longer shown, a few frames after a request.</summary>
public sealed class AssetCleanup : Component
{
    private const int FramesToWait = 2;

    private static readonly StaticState<AssetCleanup?> Current = new(() => null);

    private int delayCount;

    public static AssetCleanup Instance
    {
        get
        {
            if (Current.Value.OrNull() is { } present)
                return present;

            var holder = new SceneObject("AssetCleanup");
            App.Scenes.Keep(holder);
            return Current.Value = holder.AddComponent<AssetCleanup>();
        }
    }

    /// <summary>Asks for a cleanup. Each request starts the wait again, so that many in a row cause only one.</summary>
    public void RequestUnloadUnusedAssets() => delayCount = FramesToWait;

    protected override void OnFrame()
    {
        if (delayCount == 0 || Managers.SceneManager.IsChanging || --delayCount > 0)
            return;

        PictureMemory.Collect();
    }
}
