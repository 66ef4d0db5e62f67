using System.ComponentModel;
using Engine.UI;

namespace Zephra.UI;

/// <summary>A scroll view that has renderers only for its visible part. After changes, they are updated once per frame.</summary>
public abstract class PooledRendererScrollRect : Engine.Component
{
    [Authored]
    private ScrollType scrollType;
    private IRendererModelProvider? modelProvider;
    private IRendererTypeProvider? typeProvider;
    private IRendererPoolManager? poolManager;
    private CancellationTokenSource update = new();
    private bool isUpdating;
    private bool renderersDirty;
    private bool sizeDirty;

    [Authored]
    public ScrollView ScrollRect { get; private set; } = null!;

    /// <summary>The hidden parent of unused renderers.</summary>
    [Authored]
    public Transform PoolParent { get; private set; } = null!;

    [NotAuthored]
    public ScrollType ScrollType
    {
        get => scrollType;
        set => SetScrollType(value);
    }

    [NotAuthored]
    public IRendererModelProvider? ModelProvider
    {
        get => modelProvider;
        set => SetModelProvider(value);
    }

    [NotAuthored]
    public IRendererTypeProvider? TypeProvider
    {
        get => typeProvider;
        set => SetTypeProvider(value);
    }

    [NotAuthored]
    public IRendererPoolManager PoolManager
    {
        get => poolManager ??= RendererPoolFactory.CreateLoadableRendererPoolManager(PoolParent);
        set => SetPoolManager(value);
    }

    /// <summary>The renderers in use, in the order in which they are shown.</summary>
    protected List<IRenderer> ActiveRenderers { get; } = [];

    protected bool IsHorizontal => scrollType == ScrollType.Horizontal;

    public virtual void SetScrollType(ScrollType value)
    {
        scrollType = value;
        ResetPosition();
    }

    public void SetModelProvider(IRendererModelProvider? provider)
    {
        if (provider is null || provider == modelProvider)
            return;

        if (modelProvider is not null)
            modelProvider.PropertyChanged -= OnProviderChanged;
        modelProvider = provider;
        provider.PropertyChanged += OnProviderChanged;
        OnModelCountChanged();
        Reset();
    }

    public void SetTypeProvider(IRendererTypeProvider? provider)
    {
        if (provider is null || provider == typeProvider)
            return;

        typeProvider = provider;
        Reset();
    }

    public void SetPoolManager(IRendererPoolManager? manager)
    {
        if (manager is null || manager == poolManager)
            return;

        // The renderers must go back to the manager that they came from.
        ClearAllRenderers();
        poolManager = manager;
        ResetPosition();
    }

    /// <summary>Returns to the beginning with new renderers, because the providers may supply other models by now.</summary>
    public void Reset()
    {
        ClearAllRenderers();
        ResetPosition();
    }

    public abstract void ResetPosition();

    protected void SetRenderersDirty() => renderersDirty = true;

    protected void SetSizeDirty() => sizeDirty = true;

    /// <summary>Lets the necessary renderers show their models. A later update cancels this one if it is still running.</summary>
    protected abstract Task UpdateRenderersAsync(CancellationToken ct);

    protected virtual void UpdateContentSize() => sizeDirty = false;

    protected void ClearAllRenderers()
    {
        foreach (var renderer in ActiveRenderers)
            PoolManager.ReturnToPool(renderer);
        ActiveRenderers.Clear();
    }

    protected override void OnLateFrame()
    {
        if (renderersDirty)
            UpdateRenderers();
        if (sizeDirty)
            UpdateContentSize();
    }

    protected override void OnRemoved()
    {
        update.Cancel();
        if (modelProvider is not null)
            modelProvider.PropertyChanged -= OnProviderChanged;
    }

    private void OnProviderChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(IRendererModelProvider.Count))
            OnModelCountChanged();
    }

    private void OnModelCountChanged() => renderersDirty = sizeDirty = true;

    private async void UpdateRenderers()
    {
        renderersDirty = false;
        if (isUpdating)
        {
            update.Cancel();
            update = new CancellationTokenSource();
        }

        var own = update;
        isUpdating = true;
        try
        {
            await UpdateRenderersAsync(own.Token);
        }
        catch (OperationCanceledException)
        {
            // A newer update has replaced this one, or the grid was destroyed.
        }
        catch (Exception e)
        {
            Report.Exception(e, "PooledRendererScrollRect failed to update renderers");
        }

        if (own == update)
            isUpdating = false;
    }
}
