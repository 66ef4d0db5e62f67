namespace Zephra.UI;

/// <summary>This part holds the models of the list and the methods that change them.</summary>
public partial class ItemList
{
    private readonly List<object> itemModels = [];

    public int ModelsCount => itemModels.Count;

    /// <summary>The list's own models, not a copy.</summary>
    public List<object> GetModels() => itemModels;

    public int GetModelIndex(object model) => itemModels.IndexOf(model);

    public object? GetModelByIndex(int index) => (uint)index < (uint)itemModels.Count ? itemModels[index] : null;

    public Task AddItemModel(object model) => AddItemModels([model]);

    public Task AddItemModels(object[]? models) => AddItemModels(models, append: true);

    /// <summary>Adds models at the end, or in reverse order at the beginning. The visible part of the list does not move.</summary>
    /// <returns>Completes when the models have their places.</returns>
    public async Task AddItemModels(IEnumerable<object>? models, bool append)
    {
        if (models is null)
            return;

        if (!parentListUI.IsAlive())
        {
            Log.Warning("ItemList.AddItemModels - Trying to add models but parentListUI is null");
            return;
        }

        if (itemModels.Count == 0)
        {
            await SetItemModels(models, rebuild: true);
            return;
        }

        List<object> added = [.. models];
        if (append)
            itemModels.AddRange(added);
        else
            itemModels.InsertRange(0, added.AsEnumerable().Reverse());

        if (IsAwake && renderersCache is not null)
            await Place(AddBatch(added, append));
        else
            await RebuildLayout();
        Update();
    }

    public Task SetItemModels(object[]? models, bool rebuild) => SetItemModels((IEnumerable<object>?)models, rebuild);

    /// <param name="models">The new models, which replace all others.</param>
    /// <param name="rebuild">Whether to show them at once; otherwise they appear with the next layout.</param>
    public async Task SetItemModels(IEnumerable<object>? models, bool rebuild)
    {
        if (models is null)
            return;

        // The models may come from this very list, which is cleared next.
        object[] copy = [.. models];
        itemModels.Clear();
        itemModels.AddRange(copy);
        if (rebuild)
            await RebuildLayout();
        Update();
    }

    public async Task RemoveItemModel(object model)
    {
        itemModels.Remove(model);
        await RebuildLayout();
        Update();
    }

    public async Task RemoveByIndex(int index)
    {
        itemModels.RemoveAt(index);
        await RebuildLayout();
        Update();
    }

    public async void Clear()
    {
        itemModels.Clear();
        await RebuildLayout();
    }

    /// <summary>Replaces a model by another one, which takes over its place and size.</summary>
    public bool ReplaceModel(object existingModel, object newModel)
    {
        var index = itemModels.IndexOf(existingModel);
        if (index < 0)
            return false;

        var present = itemModels[index];
        itemModels[index] = newModel;
        foreach (var batch in batches)
        {
            if (batch.Models.IndexOf(present) is >= 0 and var waiting)
                batch.Models[waiting] = newModel;
        }

        foreach (var panel in panelsList)
            panel.ReplaceModel(present, newModel);
        renderersCache?.FindActive(present)?.SetModel(newModel);
        return true;
    }

    /// <summary>Measures a changed model again and adapts the room that it has in the list.</summary>
    public async void UpdateModel(object model)
    {
        try
        {
            using var turn = await measuring.Hold(lifetime.Token);
            if (FindPanel(model) is { } panel &&
                await Measure(model, panel, lifetime.Token, "Failed to Prerender itemlist renderer to calculate size") is { } size &&
                panel.FindElement(model) is >= 0 and var index)
            {
                panel.ResizeElement(index, size);
                SizeScrollRectBoundaries();
                KeepInBounds();
            }
        }
        catch (OperationCanceledException)
        {
            // The list was destroyed, or has got another class of renderers.
        }
    }

    /// <summary>Moves a model towards the beginning, to an index in its own column or row. A later index is ignored.</summary>
    public async void MoveModel(object model, int newIndex)
    {
        if (FindPanel(model) is not { } panel)
        {
            Log.Info("ItemList.MoveModel - the model was not found in this ItemList.");
            return;
        }

        var index = panel.FindElement(model);
        if (newIndex >= index)
            return;

        var displaced = panel.PanelElements[newIndex].Model;
        itemModels.Remove(model);
        itemModels.Insert(Math.Max(0, itemModels.IndexOf(displaced)), model);
        await panel.MoveElement(index, newIndex);
    }

    /// <summary>Updates the renderers that show a model.</summary>
    public void UpdateRendererWithModel(object model) => renderersCache?.UpdateRendererWithModel(model);

    public ItemListRendererBase? TryGetItemRendererForModel(object model) => renderersCache?.TryGetItemRendererForModel(model);

    /// <summary>The index among the renderers in use, not among the models.</summary>
    public int GetIndexForRenderer(ItemListRendererBase renderer) => renderersCache?.GetIndexForRenderer(renderer) ?? -1;

    private ItemListContentPanel? FindPanel(object model) => panelsList.Find(panel => panel.FindElement(model) >= 0);
}
