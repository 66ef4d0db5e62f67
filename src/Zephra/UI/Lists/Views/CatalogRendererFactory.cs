using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Copies a template of the asset catalogue.</summary>
public class CatalogRendererFactory(IAssetManager assetManager, Transform container) : IItemRendererFactory
{
    private IAssetLoader<Template>? assetLoader;
    private Template? template;

    /// <summary>False also when the load has failed, which nothing else tells.</summary>
    public bool HasTemplate => template is not null;

    /// <summary>Never ends when the factory is disposed meanwhile.</summary>
    public async Task LoadTemplate(string address)
    {
        assetLoader?.Dispose();
        assetLoader = assetManager.LoadAssetAsync<Template>(address);
        template = await assetLoader;
    }

    public virtual IItemRenderer CreateInstance() => new TemplateRendererFactory(template?.Root, container).CreateInstance();

    public virtual void Dispose() => assetLoader?.Dispose();
}
