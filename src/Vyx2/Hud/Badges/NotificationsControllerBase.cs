using Vyx2.UI;

namespace Vyx2.Hud;

/// <summary>Knows whether a feature has something new, and at which places its badge appears.</summary>
public abstract class NotificationsControllerBase
{
    private readonly List<NotificationRendererController> notificationRenderers = [];
    private bool showNotifications;

    public void RegisterRenderer(RectTransform parent)
    {
        var place = parent.GetOrAdd<NotificationRendererController>();
        place.Setup(this);
        notificationRenderers.Add(place);
        Render(place, ShouldShowNotification());
    }

    public void DeRegisterRenderer(NotificationRendererController notification) => notificationRenderers.RemoveAll(place => place == notification);

    public bool IsShowingNotifications() => showNotifications;

    public virtual void ShowNotifications(bool doShow)
    {
        showNotifications = doShow;
        var isVisible = ShouldShowNotification();
        foreach (var place in notificationRenderers)
            Render(place, isVisible);
    }

    public virtual bool ShouldShowNotification() => showNotifications;

    /// <summary>
    /// Shows or hides the badge at one place. The badge survives a change of scene if the place does, in a layout or in a template.
    /// </summary>
    private static void Render(NotificationRendererController place, bool isVisible) =>
        place.RenderNotification(isVisible, place.SceneObject.Scene == App.Scenes.Kept || UIUtility.IsParentDontDestroy(place.SceneObject));
}
