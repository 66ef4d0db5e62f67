namespace Vyx2.Creations;

/// <summary>Turns one kind of item into an element of a document.</summary>
public abstract class UGCModelFactoryType : ConfigAsset
{
    public TagReference[] Tags { get; set; } = [];

    /// <summary>Returns null for an item that this factory cannot use.</summary>
    public abstract Task<UGCElementModel?> CreateModel(object? model, CancellationToken token);

    public virtual Task<UGCElement?> AddItemToUGCEditor(UGCElementModel ugcElementModel, IUGCEditor editor, CancellationToken token) =>
        editor.AddElement(ugcElementModel);

    protected static Task<UGCElementModel?> From<TItem>(object? model, Func<TItem, UGCElementModel?> create) =>
        Task.FromResult(model is TItem item ? create(item) : null);

    protected static Task<UGCElement?> AddWithLongSide(UGCElementModel model, IUGCEditor editor, float size) => editor.AddElement(model, element =>
    {
        var own = element.GetLocalSize();
        if (own.X > own.Y)
            editor.FitByWidth(element, size);
        else
            editor.FitByHeight(element, size);
    });

    /// <summary>Adds an element, and throws if the caller has cancelled meanwhile. The element then still stays in the editor.</summary>
    protected static async Task<UGCElement?> AddUnlessCancelled(UGCElementModel model, IUGCEditor editor, CancellationToken token)
    {
        var element = await editor.AddElement(model);
        token.ThrowIfCancellationRequested();
        return element;
    }
}
