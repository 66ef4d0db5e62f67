namespace Zephra.Assets;

/// <summary>Says where the content that is loaded over the network comes from.</summary>
public abstract class AssetManagerConfig : ConfigAsset;
