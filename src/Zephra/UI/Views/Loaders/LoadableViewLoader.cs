namespace Zephra.UI;

/// <summary>Opens the screen of a layout file and adds the view to it.</summary>
public sealed class LoadableViewLoader<T>(string id) : ViewLoader(typeof(T), id)
    where T : class, IView
{
    private UILoadable? loadable;

    public override void Dispose()
    {
        var screen = loadable.OrNull();
        loadable = null;
        screen?.SceneObject.Destroy();
        base.Dispose();
    }

    protected override async Task<IView?> LoadAsync(Transform? parent, CancellationToken token)
    {
        loadable = Managers.UIManager.OpenById(Address);
        loadable.Loaded += OnLoadableLoaded;
        loadable.Failed += OnLoadableFailed;
        // Other code may close the screen, which then reports neither that it has loaded nor that it has failed.
        while (loadable.IsAlive() && View is null)
            await Yield(token);
        // The object that was to hold the view may have been destroyed meanwhile.
        if (View is null || parent is not null && !parent.IsAlive())
            Dispose();

        View?.SetParent(parent);
        return View;
    }

    private void OnLoadableLoaded(UILoadable screen) => FinishLoad((IView)screen.SceneObject.AddComponent(typeof(T)));

    private void OnLoadableFailed(UILoadable screen)
    {
        Report.Error("[ViewManager] Failed to load loadable " + screen.Id);
        Dispose();
    }
}
