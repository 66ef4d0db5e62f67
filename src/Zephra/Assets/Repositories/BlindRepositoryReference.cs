namespace Zephra.Assets;

/// <summary>Has bundles that are asked for by name alone.</summary>
public sealed class BlindRepositoryReference : AssetRepositoryReference
{
    private const string Resolution = "hd";

    public override string Id => "Blind";

    public override Task InitializeAsync(AssetRepository repository, CancellationToken ct)
    {
        AssetCatalogue.Instance.Add(new BlindResourceLocator(repository.BaseUrl, Resolution));
        return Task.CompletedTask;
    }
}
