using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UGCModelFactoryText : UGCModelFactoryType
{
    /// <summary>Index of the centred alignment. With it, no grip of the selection frame covers the text while it is typed.</summary>
    private const int Centred = 1;

    /// <summary>Index of the letters with an outline. Light letters need one, because the player may put a white bubble behind them.</summary>
    private const int Outlined = 1;

    public float DefaultWidth { get; set; } = 5f;

    public string DefaultText { get; set; } = "";

    /// <summary>Width to which a new text is scaled on the page, so that it can be read at once.</summary>
    public float WidthOnPage { get; set; } = 8f;

    /// <summary>Colour of the letters on a dark page, where the usual ones can hardly be read.</summary>
    public Color LightColor { get; set; } = Color.White;

    public Color LightOutlineColor { get; set; } = Color.Black;

    public override Task<UGCElementModel?> CreateModel(object? model, CancellationToken token)
    {
        var text = new UGCTextModel { Width = DefaultWidth, Text = DefaultText, AlignmentIndex = Centred };
        if (model is TextItemRelation item)
            (text.FontIndex, text.MaterialIndex, text.BackgroundIndex) = item.Look;
        return Task.FromResult<UGCElementModel?>(text);
    }

    public override Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token)
    {
        if (editor.IsDark && ugcElementModel is UGCTextModel { MaterialIndex: 0, BackgroundIndex: 0 } plain)
        {
            (plain.MaterialIndex, plain.MaterialOutlineColorIndex) = (Outlined, 1);
            plain.Colors = [LightColor, LightOutlineColor];
        }

        return editor.AddElement(ugcElementModel, element => editor.FitByWidth(element, WidthOnPage));
    }
}
