using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryText : UGCModelFactoryType
{
    /// <summary>Index of the centred alignment. With it, no grip of the selection frame covers the text while it is typed.</summary>
    private const int Centred = 1;

    public float DefaultWidth { get; set; } = 5f;

    public string DefaultText { get; set; } = "";

    /// <summary>Width to which a new text is scaled on the page, so that it can be read at once.</summary>
    public float WidthOnPage { get; set; } = 8f;

    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token)
    {
        var text = new UGCTextModel { Width = DefaultWidth, Text = DefaultText, AlignmentIndex = Centred };
        if (model is TextItemRelation item)
            (text.FontIndex, text.MaterialIndex, text.BackgroundIndex) = item.Look;
        return Task.FromResult<UGCElementModel?>(text);
    }

    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token) =>
        editor.AddElement(ugcElementModel, element => editor.FitByWidth(element, WidthOnPage));
}
