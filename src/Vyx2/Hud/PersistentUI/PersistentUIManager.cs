using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>
/// Creates each overlay when it is first needed, and shows it in the scenes that want it. If the creation fails, it is repeated after
/// a while.
/// </summary>
public sealed class PersistentUIManager
{
    private const double SecondsBeforeRetry = 3;

    private static readonly StaticState<PersistentUIManager> Current = new(() => new PersistentUIManager());

    private readonly PersistentUIFactory uiFactory = new();
    private readonly Dictionary<PersistentUIType, Overlay> openInstances = [];

    private PersistentUIManager()
    {
    }

    public static PersistentUIManager Instance => Current.Value;

    /// <summary>Shows these overlays and hides all others.</summary>
    public void ShowUISet(params PersistentUIType[] typesToShow)
    {
        foreach (var type in openInstances.Keys.Except(typesToShow).ToArray())
            SetVisibility(type, false);
        foreach (var type in typesToShow)
            SetVisibility(type, true, Reinitialize);
    }

    public void SetVisibility(PersistentUIType type, bool visibility, Action<RectTransform>? callback = null) => Run(type, rect =>
    {
        rect.SceneObject.SetActive(openInstances[type].IsVisible = visibility);
        callback?.Invoke(rect);
    });

    public void ResetUI(params PersistentUIType[] types)
    {
        foreach (var type in types)
            Run(type, rect => rect.Get<IReinitializableUI>()?.Reinitialize());
    }

    public bool PersistentUiIsReady(PersistentUIType type, out RectTransform? instanceRect)
    {
        instanceRect = openInstances.GetValueOrDefault(type)?.Rect.OrNull();
        return instanceRect is not null;
    }

    /// <summary>Whether the scene wants the overlay. It may still be hidden for a moment to make room for something else.</summary>
    public bool IsWanted(PersistentUIType type) => openInstances.GetValueOrDefault(type)?.IsVisible == true;

    public bool IsShown(PersistentUIType type) => PersistentUiIsReady(type, out var rect) && rect!.SceneObject.ActiveSelf;

    /// <summary>Hides an overlay for as long as something else needs its place. Then it comes back if the scene still wants it.</summary>
    public void GiveWay(PersistentUIType type, bool givesWay)
    {
        if (PersistentUiIsReady(type, out var rect))
            rect!.SceneObject.SetActive(!givesWay && IsWanted(type));
    }

    /// <summary>Whether an object on a layer is one of the overlays.</summary>
    public bool Owns(SceneObject part)
    {
        foreach (var overlay in openInstances.Values)
        {
            if (overlay.Rect.OrNull()?.SceneObject == part)
                return true;
        }

        return false;
    }

    private static void Reinitialize(RectTransform rect)
    {
        if (rect.Get<UILoadable>() is not { } screen || screen.IsLoaded())
            rect.Get<IReinitializableUI>()?.Reinitialize();
    }

    /// <summary>Runs an action on an overlay, at once or when the overlay has been created.</summary>
    private void Run(PersistentUIType type, Action<RectTransform> action)
    {
        if (!openInstances.TryGetValue(type, out var overlay))
            openInstances[type] = overlay = new Overlay();
        if (overlay.Rect.IsAlive())
        {
            action(overlay.Rect);
            return;
        }

        overlay.PendingActions.Enqueue(action);
        if (!overlay.IsLoading)
            Create(type, overlay);
    }

    private async void Create(PersistentUIType type, Overlay overlay)
    {
        overlay.IsLoading = true;
        try
        {
            var rect = overlay.Rect = await uiFactory.CreateAsync(type);
            PlaceBehindScreens(rect);
            while (overlay.PendingActions.TryDequeue(out var action))
                Receivers.Tell(action, receiver => receiver(rect));
            EventBus.Instance.Publish(new LoadingPersistentUIEvent(type, rect));
            var screen = rect.Get<UILoadable>();

            // A screen shows itself when it has loaded. By then the player may be in an editor, where it has to stay hidden.
            screen?.Loaded += _ => rect.SceneObject.SetActive(overlay.IsVisible);
            screen?.Failed += _ =>
            {
                overlay.PendingActions.Enqueue(again => again.SceneObject.SetActive(overlay.IsVisible));
                CreateLater(type, overlay).Detach($"The overlay {type} was not made again");
            };
        }
        catch (Exception e) when (!App.Lifecycle.IsQuitting)
        {
            Report.Exception(e, $"The overlay {type} could not be made");
            CreateLater(type, overlay).Detach($"The overlay {type} was not made again");
        }
        catch (Exception)
        {
            // The program is closing, so the failure does not matter.
        }
        finally
        {
            overlay.IsLoading = false;
        }
    }

    /// <summary>On a slow line the player may have opened a screen on the same layer by now.</summary>
    private void PlaceBehindScreens(RectTransform overlay)
    {
        if (overlay.Parent?.Children.FirstOrDefault(other => !Owns(other.SceneObject)) is { } screen)
            overlay.SiblingIndex = Math.Min(overlay.SiblingIndex, screen.SiblingIndex);
    }

    private async Task CreateLater(PersistentUIType type, Overlay overlay)
    {
        await App.Loop.RealSeconds(SecondsBeforeRetry);
        if (!overlay.IsLoading && !overlay.Rect.IsAlive())
            Create(type, overlay);
    }

    private sealed class Overlay
    {
        public RectTransform? Rect { get; set; }

        public bool IsLoading { get; set; }

        public bool IsVisible { get; set; } = true;

        public Queue<Action<RectTransform>> PendingActions { get; } = new();
    }
}
