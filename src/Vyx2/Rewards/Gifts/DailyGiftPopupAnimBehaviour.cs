using Engine.Animation;

namespace Vyx2.Rewards;

/// <summary>Counts the taps on a gift box, each when its animation ends, and claims the gift when the box is open.</summary>
public sealed class DailyGiftPopupAnimBehaviour : StateBehaviour
{
    private const int Opened = OpenGiftPopupBase.BumpsBeforeOpening + 1;

    protected override void OnEnter(Animator animator, AnimatorStateInfo state, int layer)
    {
        if (animator.GetInteger(OpenGiftPopupBase.TapCount) == OpenGiftPopupBase.BumpsBeforeOpening)
            animator.SetInteger(OpenGiftPopupBase.TapCount, Opened);
    }

    protected override void OnExit(Animator animator, AnimatorStateInfo state, int layer)
    {
        var count = animator.GetInteger(OpenGiftPopupBase.TapCount) + 1;
        animator.SetInteger(OpenGiftPopupBase.TapCount, count);
        if (count >= Opened)
            animator.GetInParents<OpenGiftPopupBase>()?.ClaimGift();
    }
}
