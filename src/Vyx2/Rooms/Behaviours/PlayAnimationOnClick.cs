using Engine.Animation;
using Engine.UI;

namespace Vyx2.Rooms;

/// <summary>Starts an animator state when the collider on the same object is clicked.</summary>
public sealed class PlayAnimationOnClick : Component, IClickHandler
{
    public string Animation { get; set; } = "";

    /// <summary>The object with the animator. If null, this object is used.</summary>
    public SceneObject? RootObject { get; set; }

    public bool IncludeChildren { get; set; }

    public void OnPointerClick(PointerEvent e)
    {
        var root = RootObject.OrNull() ?? SceneObject;
        (IncludeChildren ? root.GetInChildren<Animator>() : root.Get<Animator>())?.Play(Animation);
    }
}
