using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Loads a view that is the root of a template. The template stays loaded for as long as the view is there.</summary>
public sealed class TemplateViewLoader<T>(string address) : ViewLoader(typeof(T), address)
    where T : class, IView
{
    private readonly CancellationTokenSource abandoned = new();
    private IAssetLoader<SceneObject>? assetLoader;
    private bool isLoading;

    /// <summary>A load that runs notices in the next frame and then gives back what it has.</summary>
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

            // Not awaited: a loader that somebody disposes never ends.
            await App.Loop.Until(() => assetLoader.IsDone, either.Token);
            isLoading = false;

            // The screen that it was meant for may have closed meanwhile.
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
            // Whoever cannot give up gets none from a load that others have ended. The end of the program is no failure of the view.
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
