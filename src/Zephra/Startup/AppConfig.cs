namespace Zephra.Startup;

/// <summary>Releases at the end what was kept for the whole session. It stands in the start scene.</summary>
public sealed class AppConfig : Component
{
    protected override void OnCreated() => App.Lifecycle.Quitting += ReleaseAssets;

    protected override void OnRemoved() => App.Lifecycle.Quitting -= ReleaseAssets;

    /// <summary>A start that failed early has nothing to release.</summary>
    private static void ReleaseAssets() => ServiceLocator.GetInstance<IInjector>().GetInstance<IAssetHolder>()?.Dispose();
}
