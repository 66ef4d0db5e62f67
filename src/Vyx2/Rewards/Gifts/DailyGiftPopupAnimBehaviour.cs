using Engine.Animation;

namespace Vyx2.Rewards;

/// <summary>Counts the bumps of a gift box as they end, and has the gift claimed when the box is open.</summary>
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
