/*
 * Gets a repository's catalogue, turns it into a locator and registers that with AssetCatalogue.
 */
using ContentFormat;
using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>A repository that lists its assets in a catalogue.</summary>
public sealed class CatalogRepositoryReference : AssetRepositoryReference
{
    [Authored, JsonProperty("_id")]
    private string OwnId { get; set; } = "";

    public override string Id => OwnId;

    public override async Task InitializeAsync(AssetRepository repository, CancellationToken ct)
    {
        try
        {
            // BaseUrl contains the build id, which AssetRepository resolves before it calls this
            // method.
            var address = $"{repository.BaseUrl}/catalog_{Id}_hd.json";
            // The download happens only if OwnFiles gives null.
            var file = await OwnFiles.Find(address) ?? await AssetDownloads.GetBytes(address, ct);
            var locator = await AsideWork.Run(() => new CatalogueLocator(Id, repository.BaseUrl, Catalogue.Read(file)));
            // Awaited before the locator is added, so a failure here leaves the catalogue
            // unregistered.
            await BundleProvider.Instance.KeepOnly(repository.BuildId, locator.Bundles);
            AssetCatalogue.Instance.Add(locator);
        }
        catch (Exception e) when (e is HttpRequestException or System.Text.Json.JsonException or KeyNotFoundException)
        {
            // Cancellation is not among the caught types and reaches the caller unchanged.
            throw new InvalidDataException($"Failed to parse {Id} catalog.", e);
        }
    }
}
