using Engine.Animation;
using Zephra.UI;

namespace Vyx2.MiniGames;

/// <summary>A screen of the quiz. All screens are loaded at the beginning and shown when they are needed.</summary>
public abstract class QuizScreen : UILoadable
{
    /// <summary>Whether a part of the screen could not be loaded. The quiz cannot be played then.</summary>
    public virtual bool IsBroken => IsFailed();

    protected static Animator Animate(UIBase element, AnimatorController controller)
    {
        var animator = element.GetOrAdd<Animator>();
        animator.Controller = controller;
        return animator;
    }

    protected AnimatorController ControllerOf(string key) => (AnimatorController)Parameters![key]!;
}
