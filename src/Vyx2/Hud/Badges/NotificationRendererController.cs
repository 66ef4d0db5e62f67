/*
 * Links a placeholder to the controller of a feature, which calls RenderNotification whenever the
 * badge should appear or vanish.
 */
namespace Vyx2.Hud;

/// <summary>One place at which a feature's badge appears.</summary>
public sealed class NotificationRendererController : Component
{
    private NotificationRenderer? notificationRenderer;
    private NotificationsControllerBase? masterController;

    public void Setup(NotificationsControllerBase master) => masterController = master;

    public void RenderNotification(bool isVisible, bool dontDestroy)
    {
        if (!isVisible)
            notificationRenderer.OrNull()?.Close();
        // UIFactory returns a badge that is already there, so showing twice does not add a second
        // one.
        notificationRenderer = isVisible ? UIFactory.CreateNotification(RectTransform, dontDestroy) : null;
    }

    protected override void Release()
    {
        // Otherwise the master would keep rendering at a place that has been released.
        masterController?.DeRegisterRenderer(this);
        base.Release();
    }
}
