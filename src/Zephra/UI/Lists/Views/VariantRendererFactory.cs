using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Creates renderers from the variant of a template for this kind of device.</summary>
public sealed class VariantRendererFactory(IAssetManager assetManager, Transform container) : IItemRendererFactory
{
    private readonly CatalogRendererFactory factory = new(assetManager, container);

    public bool HasTemplate => factory.HasTemplate;

    public Task LoadTemplate(string address) => factory.LoadTemplate(TemplateResolver.GetVariantAddress(address));

    public IItemRenderer CreateInstance() => factory.CreateInstance();

    public void Dispose() => factory.Dispose();
}
