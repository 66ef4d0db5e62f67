using Engine.Animation;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>A screen of the quiz, which is there from the beginning and shown when its turn comes.</summary>
public abstract class QuizScreen : UILoadable
{
    /// <summary>Whether a part of it could not be loaded, so that no game can be played with it.</summary>
    public virtual bool IsBroken => IsFailed();

    protected static Animator Animate(UIBase element, AnimatorController controller)
    {
        var animator = element.GetOrAdd<Animator>();
        animator.Controller = controller;
        return animator;
    }

    protected AnimatorController ControllerOf(string key) => (AnimatorController)Parameters![key]!;
}
