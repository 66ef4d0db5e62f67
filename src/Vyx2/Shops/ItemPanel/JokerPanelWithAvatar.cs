/*
 * Loads the player's avatar once and lets it act out the selected item. Two tasks run side by
 * side: CreateAvatar, started in SetupComponents, builds the avatar and sets animationController
 * last, while Act, started by ShowItem, waits for that controller. An item may thus be shown
 * before the avatar exists. Each new item cancels the previous Act, so only the latest one drives
 * the animations.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Avatars;

namespace Vyx2.Shops;

/// <summary>A panel in which the player's own avatar demonstrates the selected mood or emote.</summary>
public sealed class JokerPanelWithAvatar : JokerPanelView
{
    private const double TimeBetweenSwitchingAnimation = 3;
    private const float AvatarScale = 130f;

    private const string StageContainer = "7b95f512-b2e7-4948-b26d-3bbc5323e438";

    private static readonly Vector3 AvatarPlace = new(0f, -120f, -5f);

    /// <summary>
    /// Null until CreateAvatar has finished, and for good if there is no profile or no model.
    /// </summary>
    private SkeletalAnimationController? animationController;
    private CancellationTokenSource? acting;

    protected override string LayoutId => "mood_shop_joker_panel";

    public override void ShowItem(VYXItemRelation item)
    {
        base.ShowItem(item);
        // Without this the endless mood loop of the previous item would go on and fight with the
        // new animation.
        acting?.Cancel();
        acting = new CancellationTokenSource();
        Act(item, acting.Token).Detach("The avatar in the item panel stands still");
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        CreateAvatar(Lifetime).Detach("JokerPanelWithAvatar - Failed to initialize");
    }

    protected override void OnDisposed()
    {
        // Ends a running mood loop or a wait for the avatar, neither of which stops by itself.
        acting?.Cancel();
        base.OnDisposed();
    }

    private async Task CreateAvatar(CancellationToken token)
    {
        // The player may sign out at the moment when the panel opens.
        if (Current.Profile?.Id is not { } own)
            return;

        var model = await AvatarModelHelper.LoadModelFromProfileId(own, token);
        if (model is null)
        {
            Report.Error("JokerPanelWithAvatar - avatarModel is null!");
            return;
        }

        var stage = Part(StageContainer);
        var avatar = App.Resources.Load<SceneObject>("templates/" + AvatarModelHelper.TEMPLATE_NAME).Instantiate(stage.Transform);
        avatar.Name = "AvatarSnapshotRenderer";
        (avatar.Transform.LocalPosition, avatar.Transform.LocalScale) = (AvatarPlace, new Vector3(AvatarScale));
        avatar.SetLayer(LayerTable.UI, includeChildren: true);
        // Draws the avatar one step above the canvas that holds it: with a canvas order of 5 it
        // gets 6.
        avatar.Get<Renderer>()!.SortingOrder = stage.GetInParents<Canvas>()!.SortingOrder + 1;
        avatar.Get<SkeletalAvatarRenderer>()!.SetModel(model);
        animationController = avatar.Get<SkeletalAnimationController>();
    }

    private async Task Act(VYXItemRelation item, CancellationToken token)
    {
        // Comparing with true covers both a missing controller and one that is not ready, since
        // null and false both keep the loop waiting. If no avatar is ever created, only the token
        // ends it.
        while (animationController?.IsReady() != true)
            await App.Loop.NextFrame(token);

        if (item is EmoteItemRelation)
        {
            // An emote is a single looping animation, so the task ends here and the animation runs
            // on.
            animationController.Play(item.Asset!, loop: true);
        }
        else if (item is MoodItemRelation)
        {
            animationController.SetMood(item.Asset);
            // Has no end condition and stops only when the token cancels the wait. The avatar
            // walks for seconds 0 to 3, idles until 6, then walks again, so the mood is seen in
            // both animations.
            for (var walks = true; ; walks = !walks)
            {
                animationController.Play(walks ? "walk" : "idle", loop: true);
                await App.Loop.Seconds(TimeBetweenSwitchingAnimation, token);
            }
        }
    }
}
