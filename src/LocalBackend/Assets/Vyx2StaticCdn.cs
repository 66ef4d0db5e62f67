using LocalBackend.Net;

namespace LocalBackend.Assets;

/// <summary>Hands out texts that the game fetches only when a feature needs them.</summary>
internal sealed class Vyx2StaticCdn(AssetArchive archive) : IService
{
    public string Id => "vyx2-static-cdn";

    public void Map(Routes routes) => routes.Files("/{source}/{language}/localization_data.locale", route =>
        archive.Find($"static/{route["source"]}/{route["language"]}/localization_data.locale") is { } file
            ? Reply.Bytes(file)
            : throw Refusal.NotFound());
}
