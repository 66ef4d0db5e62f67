/*
 * Ends a view by destroying its scene object, and reports the end from Close or Release, whichever
 * comes first.
 */
namespace Zephra.UI;

public abstract class View : Component, IView
{
    /// <summary>Raised once, when the view is closed or its object is destroyed.</summary>
    public event Action<IView>? Destroyed;

    public virtual void Close()
    {
        if (IsDestroyed)
            return;

        SceneObject.Destroy();
        RaiseDestroyed();
    }

    public virtual void SetParent(Transform? parent) => Transform.SetParent(parent, keepWorldPlacement: false);

    protected override void Release()
    {
        base.Release();
        RaiseDestroyed();
    }

    private void RaiseDestroyed()
    {
        var receivers = Destroyed;
        // Cleared before the receivers run, so that a later Release or a receiver calling Close
        // tells nobody twice.
        Destroyed = null;
        Receivers.Tell(receivers, receiver => receiver(this));
    }
}
