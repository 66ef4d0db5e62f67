/*
 * Gives the states short access to the controller's parts, and records in HasExitted whether a
 * state is over. Overrides of OnEnter and OnExit must call the base method, which keeps that flag
 * right.
 */
using Engine.Animation;

namespace Vyx2.MiniGames;

public abstract class DressUpStateBase(DressUpController controller) : IDressUpState
{
    protected DressUpController Controller => controller;

    protected DressUpViewModel UiModel => controller.DressUpUiModel!;

    protected DressUpGameValue GameValues => controller.GameValues!;

    protected DressUpContestants Contestants => controller.Contestants;

    /// <summary>Whether the state has ended. Everything that it still has to do must then be skipped.</summary>
    protected bool HasExitted { get; private set; }

    public virtual void OnEnter() => HasExitted = false;

    /// <summary>
    /// Hides the menu and the countdown here, so that they do not outlast the state that showed
    /// them.
    /// </summary>
    public virtual void OnExit()
    {
        HasExitted = true;
        (UiModel.ClothesMenuVisible, UiModel.CountdownEnd) = (false, null);
    }

    public virtual void Dispose() => HasExitted = true;

    protected static int Hash(string trigger) => Animator.Hash(trigger);
}
