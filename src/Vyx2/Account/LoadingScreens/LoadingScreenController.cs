using Zephra.Assets;

namespace Vyx2.Account;

/// <summary>Holds at most one view of a loading screen. While that loads, the last wish for it wins.</summary>
public abstract class LoadingScreenController<TView>(string address) where TView : SplashScreenTemplateView
{
    private readonly SimpleLock loadLock = new();

    private IAssetLoader<SceneObject>? template;

    public TView? View
    {
        get => field.OrNull();
        private set;
    }

    protected bool IsShown { get; set; }

    /// <summary>Fails where the view cannot be loaded; the next call tries again.</summary>
    public virtual async Task Show(CancellationToken token)
    {
        IsShown = true;
        await loadLock.WaitAsync(token);
        try
        {
            if (IsShown)
                View ??= await LoadView(token);
            if (IsShown)
                View!.Show();
            else
                Hide();
        }
        finally
        {
            loadLock.Release();
        }
    }

    /// <summary>Keeps the template in memory, so that the screen can follow another without a gap.</summary>
    public void LoadAhead() => template ??= Managers.AssetManager.LoadAssetAsync<SceneObject>(address);

    public virtual void Hide() => Close();

    public void Close()
    {
        IsShown = false;
        View?.Close();
        View = null;
    }

    public virtual void SetStatusText(string text) => View?.SetStatusText(text);

    public virtual void SetErrorText(string text) => View?.SetErrorText(text);

    public virtual void SetPercentage(int percent) => View?.SetPercentages(percent);

    private async Task<TView> LoadView(CancellationToken token) =>
        await Managers.ViewManager.OpenPersistentTemplateAsync<TView>(address, nameof(UIConfig.FixedLayers.Transitions), token)
        ?? throw new InvalidOperationException($"The loading screen {address} could not be loaded");
}
