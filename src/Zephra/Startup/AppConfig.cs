namespace Zephra.Startup;

/// <summary>Releases the assets that were kept for the whole session when the program closes. It is part of the start scene.</summary>
public sealed class AppConfig : Component
{
    protected override void OnCreated() => App.Lifecycle.Quitting += ReleaseAssets;

    protected override void OnRemoved() => App.Lifecycle.Quitting -= ReleaseAssets;

    /// <summary>Does nothing if the start failed before any assets were kept.</summary>
    private static void ReleaseAssets() => ServiceLocator.GetInstance<IInjector>().GetInstance<IAssetHolder>()?.Dispose();
}
