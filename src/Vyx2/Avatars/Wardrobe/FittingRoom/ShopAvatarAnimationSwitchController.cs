/*
 * A click on a category only sets the wanted tag; the current tag follows when the running pose
 * has ended. A change thus goes from the old pose's out animation to the new pose's in animation
 * and then to its looped idle, each step started by the end of the one before. Without a current
 * pose the new one starts at once.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Lets the avatar beside a shop take a pose that suits the selected category.</summary>
public sealed class ShopAvatarAnimationSwitchController : ZephraBehaviour
{
    private ShopTagId currentCategoryTag;
    private ShopTagId wantedCategoryTag;

    public AvatarController AvatarController { get; set; } = null!;

    public DictionaryOfShopTagIdsToAnimations CategoryAnimations { get; set; } = new();

    private AnimationsInOut? CurrentPose => CategoryAnimations.Find(currentCategoryTag);

    /// <summary>
    /// Takes the first tag that has a pose. If only 12 has one, the tags "x", "7" and "12" give 12;
    /// without a match the result is the enum's default value.
    /// </summary>
    public ShopTagId GetShopTagId(SubCategory category) => ((category.Settings as TagProviderSettings)?.TagIds ?? [])
        .Select(tag => int.TryParse(tag, out var number) ? (ShopTagId)number : ShopTagId.None)
        .FirstOrDefault(tag => CategoryAnimations.Find(tag) is not null);

    protected override void OnStart()
    {
        AvatarController.OnAnimationEnd += HandleOnAnimationEnd;
        this.Listen<ClickCategoryRendererEvent>(OnCategoryClicked);
    }

    protected override void OnDestroyed() => AvatarController.OnAnimationEnd -= HandleOnAnimationEnd;

    private void OnCategoryClicked(ClickCategoryRendererEvent e)
    {
        wantedCategoryTag = GetShopTagId(e.Model.Category);
        if (wantedCategoryTag == currentCategoryTag)
            return;

        if (CurrentPose is { } pose)
            AvatarController.TriggerEmote(pose.AnimationOut);
        else
            StartWantedPose();
    }

    private void StartWantedPose()
    {
        currentCategoryTag = wantedCategoryTag;
        if (CurrentPose is { } pose)
            AvatarController.TriggerEmote(pose.AnimationIn);
    }

    private void HandleOnAnimationEnd(string animationName)
    {
        if (CurrentPose is not { } pose)
            return;

        // The idle starts only if the wanted tag is still the current one. If the player returns
        // to the old category while its out animation runs, the end of that animation starts the
        // same pose again.
        if (animationName == pose.AnimationIn && currentCategoryTag == wantedCategoryTag)
            AvatarController.TriggerEmote(pose.AnimationIdle, looped: true);
        else if (animationName == pose.AnimationIn || animationName == pose.AnimationOut)
            StartWantedPose();
    }
}
