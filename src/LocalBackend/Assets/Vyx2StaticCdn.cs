using LocalBackend.Net;

namespace LocalBackend.Assets;

/// <summary>Hands out texts that the game fetches only when a feature needs them.</summary>
internal sealed class Vyx2StaticCdn(AssetArchive archive) : IService
{
    public string Id => "vyx2-static-cdn";

    public void Map(Routes routes) => routes.Get("/{source}/{language}/localization_data.locale", Access.Anyone, call =>
        archive.Find($"static/{call.Route("source")}/{call.Route("language")}/localization_data.locale") is { } file
            ? Reply.Bytes(file)
            : throw Refusal.NotFound());
}
