using System.Numerics;

namespace Zephra.UI;

/// <summary>
/// This part measures how much room each model needs, by rendering it once out of sight, and gives it a place. Calls that add
/// models, rebuild the list or update a model may overlap: only one measures at a time, and each model gets exactly one place.
/// </summary>
public partial class ItemList
{
    private readonly SimpleLock measuring = new();

    /// <summary>Models that are still waiting for a place, in the order in which they will get one.</summary>
    private readonly List<Batch> batches = [];
    private readonly HashSet<Type> reportedModels = [];
    private CancellationTokenSource? prerenderTokenSource;
    private bool prerendering;
    private int newestBuild;

    /// <summary>Measures models and places them at the end or at the beginning.</summary>
    protected virtual async Task CalculateContentLayout(IReadOnlyList<object> models, bool append)
    {
        await Prerender(models, append);
        SizeScrollRectBoundaries();
    }

    /// <summary>Starts a new build with all present models. It cancels the running one and makes waiting batches obsolete.</summary>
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

    /// <returns>False if a newer build has replaced this one; the newer build is then complete as well.</returns>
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

            // The newer build is already waiting for the lock, so once this call gets the lock, that build is complete.
            await measuring.WaitAsync(lifetime.Token);
            measuring.Release();
        }
        catch (OperationCanceledException) when (lifetime.IsCancellationRequested)
        {
            // The list was destroyed.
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
            // A new build has begun, or the list was destroyed.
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
            // If several panels are equally short, the one chosen last is used again.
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

    /// <summary>Renders a model to measure it. If a model cannot be shown, this is reported and the result is null.</summary>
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
