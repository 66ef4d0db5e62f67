namespace Zephra.Assets;

/// <summary>Gives back the memory of what is no longer shown, soon after someone has asked for it.</summary>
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

    /// <summary>Another request starts the wait again, so that many in a row clean up once.</summary>
    public void RequestUnloadUnusedAssets() => delayCount = FramesToWait;

    protected override void OnFrame()
    {
        if (delayCount == 0 || Managers.SceneManager.IsChanging || --delayCount > 0)
            return;

        PictureMemory.Collect();
    }
}
