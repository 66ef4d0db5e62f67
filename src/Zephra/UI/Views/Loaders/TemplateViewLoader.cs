using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Loads a view that is the root of a template. The template stays in memory as long as the view exists.</summary>
public sealed class TemplateViewLoader<T>(string address) : ViewLoader(typeof(T), address)
    where T : class, IView
{
    private readonly CancellationTokenSource abandoned = new();
    private IAssetLoader<SceneObject>? assetLoader;
    private bool isLoading;

    /// <summary>While the view is loading, this only cancels; the loading then ends in the next frame and releases its assets.</summary>
    public override void Dispose()
    {
        if (isLoading)
            abandoned.Cancel();
        else
            DisposeAll();
    }

    protected override async Task<IView?> LoadAsync(Transform? parent, CancellationToken token)
    {
        var address = TemplateResolver.GetVariantAddress(Address);
        try
        {
            isLoading = true;
            using var either = CancellationTokenSource.CreateLinkedTokenSource(token, abandoned.Token);
            assetLoader = Managers.AssetManager.LoadAssetAsync<SceneObject>(address);

            // The loader is polled instead of awaited, because awaiting one that is disposed meanwhile never ends.
            await App.Loop.Until(() => assetLoader.IsDone, either.Token);
            isLoading = false;

            // The object that was to hold the view may have been destroyed meanwhile.
            if ((parent is null || parent.IsAlive()) && Instantiate(address, parent) is { } view)
            {
                FinishLoad(view);
                return view;
            }
        }
        catch (OperationCanceledException)
        {
            isLoading = false;
            DisposeAll();
            // If other code has ended the loading, callers that cannot cancel get null instead of an exception.
            if (token.CanBeCanceled || !abandoned.IsCancellationRequested)
                throw;
            return null;
        }
        catch (Exception e)
        {
            isLoading = false;
            Report.Exception(e, "TemplateViewLoader::LoadAsync");
        }

        DisposeAll();
        return null;
    }

    private T? Instantiate(string address, Transform? parent)
    {
        if (assetLoader!.Result is not { } template)
        {
            Report.Error($"TemplateViewLoader::LoadAsync Failed to load view ({address})");
            return null;
        }

        var copy = template.Instantiate(parent);
        if (copy.Components.OfType<T>().FirstOrDefault() is { } view)
            return view;

        Report.Error($"TemplateViewLoader::LoadAsync The game object ({address}) didn't contain the {typeof(T).Name} component");
        copy.Destroy();
        return null;
    }

    private void DisposeAll()
    {
        assetLoader?.Dispose();
        assetLoader = null;
        base.Dispose();
    }
}
