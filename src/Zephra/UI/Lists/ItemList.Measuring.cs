using System.Numerics;

namespace Zephra.UI;

/// <summary>
/// Finds out how much room each model needs, by rendering it once where nobody sees it, and gives it a place. Whatever
/// adds, rebuilds and updates overlap: one pass runs at a time, and every model gets exactly one place.
/// </summary>
public partial class ItemList
{
    private readonly SimpleLock measuring = new();

    /// <summary>Models that have no place yet, in the order in which they get one.</summary>
    private readonly List<Batch> batches = [];
    private readonly HashSet<Type> reportedModels = [];
    private CancellationTokenSource? prerenderTokenSource;
    private bool prerendering;
    private int newestBuild;

    /// <summary>Measures models and places them at the end or in front.</summary>
    protected virtual async Task CalculateContentLayout(IReadOnlyList<object> models, bool append)
    {
        await Prerender(models, append);
        SizeScrollRectBoundaries();
    }

    /// <summary>Takes all models as they are now. The running pass ends, and what waits behind it has nothing left to do.</summary>
    private Batch BeginBuild()
    {
        newestBuild++;
        prerenderTokenSource?.Cancel();
        return AddBatch(itemModels, append: true);
    }

    private Batch AddBatch(IEnumerable<object> models, bool append)
    {
        var batch = new Batch([.. models], append, newestBuild);
        batches.Add(batch);
        return batch;
    }

    /// <returns>False where a newer build has taken the models over; it has ended, too.</returns>
    private async Task<bool> Place(Batch batch)
    {
        try
        {
            await measuring.WaitAsync(lifetime.Token);
            try
            {
                if (batch.Build == newestBuild && IsAwake)
                {
                    await CalculateContentLayout(batch.Models, batch.Append);
                    if (batch.Build == newestBuild)
                        return true;
                }
            }
            finally
            {
                batches.Remove(batch);
                measuring.Release();
            }

            // The newer build stands in the queue by now.
            await measuring.WaitAsync(lifetime.Token);
            measuring.Release();
        }
        catch (OperationCanceledException) when (lifetime.IsCancellationRequested)
        {
            // The list is gone.
        }

        return false;
    }

    private async Task Prerender(IReadOnlyList<object> models, bool append)
    {
        using var source = prerenderTokenSource = new CancellationTokenSource();
        prerendering = true;
        reportedModels.Clear();
        try
        {
            if (panelsList.Count == 0)
                return;

            if (ConstantSizeRenderers)
                await PrerenderConstantRenderers(models, append, source.Token);
            else
                await PrerenderVariableRenderers(models, append, source.Token);
        }
        catch (OperationCanceledException)
        {
            // A build has begun, or the list is gone.
        }
        catch (Exception e)
        {
            Report.Exception(e, "Could not prerender some renderers");
        }
        finally
        {
            prerenderTokenSource = null;
            prerendering = false;
        }
    }

    private async Task PrerenderConstantRenderers(IReadOnlyList<object> models, bool append, CancellationToken token)
    {
        var first = 0;
        Vector2? size = null;
        while (first < models.Count && (size = await Measure(models[first], panelsList[0], token)) is null)
            first++;
        if (size is not { } constantSize)
            return;

        var next = 0;
        for (var i = 1; i < panelsList.Count; i++)
        {
            if (panelsList[i].PanelElements.Count < panelsList[next].PanelElements.Count)
                next = i;
        }

        for (var i = first; i < models.Count; i++)
        {
            AddTo(panelsList[next], models[i], constantSize, append);
            next = (next + 1) % panelsList.Count;
        }
    }

    private async Task PrerenderVariableRenderers(IReadOnlyList<object> models, bool append, CancellationToken token)
    {
        var smallest = panelsList[0];
        for (var i = 0; i < models.Count; i++)
        {
            // Of equal panels the last choice stays.
            foreach (var panel in panelsList)
            {
                if (panel.TotalElementSizes < smallest.TotalElementSizes)
                    smallest = panel;
            }

            if (await Measure(models[i], smallest, token) is { } size)
                AddTo(smallest, models[i], size, append);
        }
    }

    private static void AddTo(ItemListContentPanel panel, object model, Vector2 size, bool append)
    {
        if (append)
            panel.AddModelToBeAppended(model, size);
        else
            panel.AddModelToBePrepended(model, size);
    }

    /// <summary>Gives no size, and a message, for a model that cannot be shown.</summary>
    private async ValueTask<Vector2?> Measure(
        object model, ItemListContentPanel panel, CancellationToken token, string error = "The ItemList renderer cache failed to create renderer")
    {
        var cache = renderersCache!;
        ItemListRendererBase? renderer = null;
        try
        {
            renderer = await cache.GetRenderer(model, token);
            token.ThrowIfCancellationRequested();
            if (renderer is null)
            {
                if (reportedModels.Add(model.GetType()))
                    Report.Error(error, model.GetType().FullName);
                return null;
            }

            renderer.Transform.SetParent(prerenderCanvasTransform, keepWorldPlacement: false);
            return renderer.CalculateSpace(isBuiltVertical, panel.Rectangle);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "Could not prerender some renderers");
            return null;
        }
        finally
        {
            if (renderer is not null)
                cache.MoveRendererToPool(renderer);
        }
    }

    private sealed record Batch(List<object> Models, bool Append, int Build);
}
