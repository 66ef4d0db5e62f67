using Zephra.UI;

namespace Zephra.Core;

/// <summary>A presenter that opens its own screen, in front of others. The screen stays open when the scene changes.</summary>
public abstract class ScreenPresenter : BasePresenter
{
    /// <summary>False as soon as the screen begins to close, or fails to load.</summary>
    public bool IsOpen => View.IsAlive() && Managers.UIManager.Has(View);

    /// <summary>Call it last in the constructor, because a screen whose file is in memory loads at once.</summary>
    protected void OpenScreen(string viewId)
    {
        View = Managers.UIManager.OpenById(viewId, nameof(UIConfig.FixedLayers.Front), dontDestroy: true);
        View.Failed += _ => Report.Error($"[{GetType().Name}] - Failed to load with id {viewId}");
        View.Loaded += OnLoaded;
    }

    protected abstract void OnLoaded(UILoadable screen);

    protected void CloseAndPublish(EventBase next)
    {
        View?.Close();
        EventBus.Instance.Publish(next);
    }
}
