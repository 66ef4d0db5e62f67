/*
 * Draws the speaking character at the left or right of a conversation's page. Each side has a
 * holder that renders the character to a texture, and an image that shows this texture and comes
 * or goes through animator triggers. For each page the view model sets ViewLayout, then
 * AvatarModel, then AvatarAnimation, so ChangeLayout sends the former character away before
 * ChangeAvatar brings the next, and Animate sets his movement last. Loading takes time, so Load
 * compares its result with the model the side wants by then.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Engine.Skeletons;
using Engine.UI;
using Vyx2.Assets;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>The frame of a conversation. It contains the present page and the characters beside it.</summary>
public sealed class ConversationMainView : ViewModelView<ConversationViewModel>
{
    private const double UnloadDelay = 0.5;

    private readonly Side left = new();
    private readonly Side right = new();
    /// <summary>
    /// The layout before the present change. The view model holds only the new one, and
    /// ChangeLayout needs the old one to know which side must leave.
    /// </summary>
    private ConversationViewLayout previousLayout;

    [Authored]
    private RectTransform ConversationPanel { get; set; } = null!;

    [Authored]
    private RawImage LeftAvatarImage { get; set; } = null!;

    [Authored]
    private RawImage RightAvatarImage { get; set; } = null!;

    [Authored]
    private Animator LeftAvatarAnimator { get; set; } = null!;

    [Authored]
    private Animator RightAvatarAnimator { get; set; } = null!;

    [Authored]
    private SceneObject AvatarHolderTemplate { get; set; } = null!;

    [Authored]
    private float RendererCameraSize { get; set; } = 4f;

    /// <summary>Where the characters stand while a camera draws them. Far away, so that no other camera sees them.</summary>
    [Authored]
    private Vector3 RenderToTextureOffset { get; set; }

    [Authored]
    private Vector3 RendererRootOffset { get; set; }

    [Authored]
    private Vector3 RendererRootScale { get; set; } = Vector3.One;

    public Transform GetConversationContainer() => ConversationPanel;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.AvatarModel)).To(() => ChangeAvatar().Detach("A character did not come into a conversation"));
        Bind(nameof(model.ViewLayout)).To(ChangeLayout);
        Bind(nameof(model.AvatarAnimation)).To(() => Animate(SideOf(model.ViewLayout)));
    }

    protected override void Release()
    {
        // The holders are instantiated without a container from this view, so they are destroyed
        // here by hand.
        left.Destroy();
        right.Destroy();
        base.Release();
    }

    private Side? SideOf(ConversationViewLayout layout) => layout switch
    {
        ConversationViewLayout.LeftAvatar => left,
        ConversationViewLayout.RightAvatar => right,
        _ => null,
    };

    private void ChangeLayout()
    {
        // On a change from LeftAvatar to RightAvatar, the left side gets its exit here, and
        // ChangeAvatar then loads the right side.
        if (previousLayout == ConversationViewLayout.LeftAvatar || (previousLayout == ConversationViewLayout.NoAvatar && left.IsShown))
            SendAway(left, LeftAvatarAnimator);
        if (previousLayout == ConversationViewLayout.RightAvatar || (previousLayout == ConversationViewLayout.NoAvatar && right.IsShown))
            SendAway(right, RightAvatarAnimator);
        previousLayout = ViewModel!.ViewLayout;
    }

    private static void SendAway(Side side, Animator animator)
    {
        // Load reads this mark when the same character comes back, and only then plays his
        // entrance again.
        side.HasLeft = true;
        animator.SetTrigger("exit");
    }

    private async Task ChangeAvatar()
    {
        // Both holders are hidden first, and Load activates the one that is needed. With an empty
        // model, Load returns at once and both stay hidden.
        left.Hide();
        right.Hide();
        switch (ViewModel!.ViewLayout)
        {
            case ConversationViewLayout.LeftAvatar:
                await Load(left, LeftAvatarImage, LeftAvatarAnimator);
                break;
            case ConversationViewLayout.RightAvatar:
                await Load(right, RightAvatarImage, RightAvatarAnimator);
                break;
            case ConversationViewLayout.NoAvatar:
                // The characters stay loaded for another half second. If a page with a character
                // opens in that time, the check below keeps them, and Load can show the same one
                // without loading him again.
                await App.Loop.Seconds(UnloadDelay, Lifetime);
                if (ViewModel.ViewLayout != ConversationViewLayout.NoAvatar)
                    return;

                left.Unload();
                right.Unload();
                break;
        }
    }

    private async Task Load(Side side, RawImage image, Animator animator)
    {
        var model = ViewModel!.AvatarModel;
        if (string.IsNullOrEmpty(model))
            return;

        // The same character on the same side is reused. If he was there on the page before,
        // HasLeft is false and he only changes his animation; if he had gone, he enters again.
        if (model == side.Model && side.Holder.IsAlive())
        {
            side.Holder.SceneObject.SetActive(true);
            Animate(side);
            if (side.HasLeft)
                Enter();
            return;
        }

        // Set before the wait, so that a later call can replace it and this one can notice that
        // below.
        side.Model = model;
        var holder = side.Holder ??= AvatarHolderTemplate.Instantiate().Get<RenderTextureVisualizer>()!;
        holder.SceneObject.SetActive(true);
        await holder.LoadAsset(model);
        Lifetime.ThrowIfCancellationRequested();
        // During the wait, another page may have asked this side for a different model, or Unload
        // may have set the model to null. The late result is then dropped.
        if (holder.GetLoadedContent() is not { } content || side.Model != model)
            return;

        side.Character = content.GetInChildren<SkeletonAnimator>();
        (content.Transform.LocalScale, content.Transform.LocalPosition) = (Vector3.One, Vector3.Zero);
        holder.SetCameraSize(RendererCameraSize);
        holder.Transform.LocalPosition = RenderToTextureOffset;
        (holder.GetRootTransform().LocalPosition, holder.GetRootTransform().LocalScale) = (RendererRootOffset, RendererRootScale);
        // AvatarAnimation may have changed while the character was loading, when Animate had
        // nobody to move. This call applies the value that holds now.
        Animate(side);
        // A model may bring its own camera, even an inactive one, which then replaces that of the
        // holder. This comes before the render texture is fetched.
        if (content.GetInChildren<Camera>(includeInactive: true) is { } camera)
            holder.ReplaceCamera(camera);

        // The image is off while its texture is exchanged and the entrance is triggered.
        image.Enabled = false;
        image.Texture = holder.GetRenderTexture();
        image.SceneObject.SetActive(true);
        Enter();
        image.Enabled = true;

        void Enter()
        {
            side.HasLeft = false;
            animator.SetTrigger("enter");
        }
    }

    private void Animate(Side? side)
    {
        // A page without an animation leaves the character in his present movement. A character
        // that is missing, destroyed or inactive is passed over.
        if (ViewModel!.AvatarAnimation is not { Length: > 0 } animation || side?.Character.OrNull() is not { IsActiveAndEnabled: true } character)
            return;

        // An animation that is already playing is not started again, so he does not jump between
        // two pages that use the same one.
        if (character.AnimationName != animation)
            character.PlayFromStart(animation, Lifetime).Detach("A character does not move as he should");
    }

    /// <summary>The left or right side of the conversation, with its character.</summary>
    private sealed class Side
    {
        public RenderTextureVisualizer? Holder { get; set; }

        public SkeletonAnimator? Character { get; set; }

        public string? Model { get; set; }

        /// <summary>Whether the character has moved out of the screen. He stays loaded, because he may return on a later page.</summary>
        public bool HasLeft { get; set; }

        public bool IsShown => Holder.OrNull()?.SceneObject.ActiveSelf == true;

        public void Hide() => Holder.OrNull()?.SceneObject.SetActive(false);

        public void Unload()
        {
            Holder.OrNull()?.Unload();
            (Character, Model) = (null, null);
        }

        public void Destroy()
        {
            Unload();
            Holder.OrNull()?.SceneObject.Destroy();
        }
    }
}
