namespace Zephra.Assets;

/// <summary>The handle of one asset load; disposing it releases the asset.</summary>
public interface IAssetLoader : IDisposable;
