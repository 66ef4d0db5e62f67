/*
 * Loads one template through the asset manager and copies it into the container for each renderer
 * wanted. LoadTemplate must have finished before CreateInstance is called, and Dispose ends the
 * load that keeps the template available.
 */
using Zephra.Assets;

namespace Zephra.Lists;

/// <summary>Copies a template of the asset catalogue.</summary>
public class CatalogRendererFactory(IAssetManager assetManager, Transform container) : IItemRendererFactory
{
    private IAssetLoader<Template>? assetLoader;
    private Template? template;

    public async Task LoadTemplate(string address)
    {
        // A second call lets go of the earlier load first, so the factory holds one loader at a
        // time.
        assetLoader?.Dispose();
        assetLoader = assetManager.LoadAssetAsync<Template>(address);
        template = await assetLoader;
    }

    public virtual IItemRenderer CreateInstance()
    {
        if (template is null)
            throw new NullReferenceException("Item Renderer Template is null. Forgot to call LoadTemplate(..)?");

        var instance = template.Instantiate(container);
        if (instance.Get<IItemRenderer>() is { } renderer)
            return renderer;

        // The copy already sits in the container, so it is removed before the exception leaves.
        instance.Destroy();
        throw new NullReferenceException($"Item Renderer Template {template.Root.Name} doesn't contain an IItemRenderer component");
    }

    public virtual void Dispose() => assetLoader?.Dispose();
}
