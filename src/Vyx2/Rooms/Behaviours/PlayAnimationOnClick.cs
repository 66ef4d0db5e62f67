using Engine.Animation;
using Engine.UI;

namespace Vyx2.Rooms;

/// <summary>Starts a state of an animator when the collider beside it is clicked.</summary>
public sealed class PlayAnimationOnClick : Component, IClickHandler
{
    public string Animation { get; set; } = "";

    /// <summary>Has the animator; without one it is this object.</summary>
    public SceneObject? RootObject { get; set; }

    public bool IncludeChildren { get; set; }

    public void OnPointerClick(PointerEvent e)
    {
        var root = RootObject.OrNull() ?? SceneObject;
        (IncludeChildren ? root.GetInChildren<Animator>() : root.Get<Animator>())?.Play(Animation);
    }
}
