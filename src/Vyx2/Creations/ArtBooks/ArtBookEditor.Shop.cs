using Vyx2.Shops;

namespace Vyx2.Creations;

public partial class ArtBookEditor
{
    public UGCModelFactory ModelFactory { get; set; } = null!;

    private async Task AddFromShop(VYXItemRelation item, CancellationToken token)
    {
        var factory = ModelFactory.GetElementFactory(item);
        if (await factory.CreateModel(item, token) is not { } model)
            return;

        model.Model = item;
        await factory.AddItemToUGCEditor(model, this, token);
    }

    private void TellShopOfDocument(List<UGCElement> elements)
    {
    }

    private void TellShopOfDeletion(UGCElement element)
    {
    }

    private void StopPreview()
    {
    }
}
