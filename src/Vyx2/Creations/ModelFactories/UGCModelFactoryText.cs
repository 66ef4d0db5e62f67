using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryText : UGCModelFactoryType
{
    public float DefaultWidth { get; set; } = 5f;

    public string DefaultText { get; set; } = "";

    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token)
    {
        var text = new UGCTextModel { Width = DefaultWidth, Text = DefaultText };
        if (model is TextItemRelation item)
            (text.FontIndex, text.MaterialIndex, text.BackgroundIndex) = item.Look;
        return Task.FromResult<UGCElementModel?>(text);
    }
}
