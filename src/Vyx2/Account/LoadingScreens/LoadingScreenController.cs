using Zephra.Assets;

namespace Vyx2.Account;

/// <summary>Creates one loading screen and shows or hides it. If that is asked for while the screen loads, the last call counts.</summary>
public abstract class LoadingScreenController<TView>(string address) where TView : SplashScreenTemplateView
{
    private readonly SimpleLock loadLock = new();

    private IAssetLoader<SceneObject>? template;

    public TView? View
    {
        get => field.OrNull();
        private set;
    }

    public bool IsShown { get; protected set; }

    /// <summary>Throws if the screen cannot be loaded. The next call tries again.</summary>
    public virtual async Task Show(CancellationToken token)
    {
        IsShown = true;
        using var turn = await loadLock.Hold(token);
        if (IsShown)
            View ??= await LoadView(token);
        if (IsShown)
            View!.Show();
        else
            Hide();
    }

    /// <summary>Loads the template in advance and keeps it, so that this screen can follow another one without a gap.</summary>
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
