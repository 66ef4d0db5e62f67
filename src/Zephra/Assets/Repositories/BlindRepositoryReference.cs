namespace Zephra.Assets;

/// <summary>A repository without a catalogue: its bundles are loaded by their names.</summary>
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
