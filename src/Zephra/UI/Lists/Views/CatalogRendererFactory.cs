using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Creates renderers as copies of a template from the asset catalogue.</summary>
public class CatalogRendererFactory(IAssetManager assetManager, Transform container) : IItemRendererFactory
{
    private IAssetLoader<Template>? assetLoader;
    private Template? template;

    /// <summary>Whether the template has loaded. After <see cref="LoadTemplate"/>, false is the only sign of a failure.</summary>
    public bool HasTemplate => template is not null;

    /// <summary>Loads the template. The task never completes if the factory is disposed meanwhile.</summary>
    public async Task LoadTemplate(string address)
    {
        assetLoader?.Dispose();
        assetLoader = assetManager.LoadAssetAsync<Template>(address);
        template = await assetLoader;
    }

    public virtual IItemRenderer CreateInstance() => new TemplateRendererFactory(template?.Root, container).CreateInstance();

    public virtual void Dispose() => assetLoader?.Dispose();
}
