using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Chooses the cell type for each model with the factory class that the shop's configuration names.</summary>
public sealed class ShopRendererTypeProvider(IRendererModelProvider modelProvider, string? factory) : IRendererTypeProvider
{
    private readonly IItemListFactoryRendererBase rendererFactory =
        RendererClasses.Find(factory) is { } type && type.IsAssignableTo(typeof(IItemListFactoryRendererBase))
            ? (IItemListFactoryRendererBase)Activator.CreateInstance(type)!
            : new ShopRendererFactory();

    public Type GetTypeAt(int index) => rendererFactory.GetRendererTypeBasedOnModel(modelProvider.GetModelAt(index)!) ?? typeof(ShopInstanceItemRenderer);
}
