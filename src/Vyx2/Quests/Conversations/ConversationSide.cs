using System.Numerics;
using Engine.Drawing;
using Engine.Skeletons;
using Engine.UI;
using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>One side of a conversation with the character who stands there. He is drawn off the screen and shown in the layout.</summary>
internal sealed class ConversationSide(ConversationAssets assets, string displayer, string container, string layer, Rect uvArea)
{
    /// <summary>Far from everything that other cameras see.</summary>
    private static readonly Vector3 Stage = new(2000f, 0f, 0f);

    private UILoadable? shownIn;
    private string? avatarName;
    private string? animationName;

    /// <summary>Characters are drawn as they stand at the right, so that the left one is mirrored.</summary>
    public static ConversationSide Left(ConversationAssets assets) =>
        new(assets, ConversationConstants.ConversationDisplayerLeft, "AvatarLeftContainer", LayerNames.VYX2_GENERIC_1, new Rect(1f, 0f, -1f, 1f));

    public static ConversationSide Right(ConversationAssets assets) =>
        new(assets, ConversationConstants.ConversationDisplayerRight, "AvatarRightContainer", LayerNames.VYX2_GENERIC_2, new Rect(0f, 0f, 1f, 1f));

    /// <param name="layout">The screen in which he shows.</param>
    /// <param name="wanted">Who, and how he moves; what it leaves out comes from the next one.</param>
    /// <param name="usual">The conversation's own character.</param>
    public void Show(UILoadable layout, AvatarFields wanted, AvatarFields usual)
    {
        var name = string.IsNullOrEmpty(wanted.Avatar) ? usual.Avatar : wanted.Avatar;
        if (name != avatarName || (avatarName is not null && layout != shownIn))
        {
            Hide(shownIn.OrNull() ?? layout);
            Place(layout, name);
        }

        var animation = string.IsNullOrEmpty(wanted.Animation) ? usual.Animation : wanted.Animation;
        if (string.IsNullOrEmpty(animation) || animation == animationName)
            return;

        foreach (var skeleton in assets.Template(avatarName)?.GetAllInChildren<SkeletonAnimator>() ?? [])
            skeleton.Tracks.SetAnimation(0, animation, skeleton.Loops);
        animationName = animation;
    }

    public void Hide(UILoadable layout)
    {
        assets.Template(avatarName)?.SetActive(false);
        layout.GetComponentByName<UIBase>(container)?.SceneObject.SetActive(false);
        (avatarName, animationName) = (null, null);
    }

    private void Place(UILoadable layout, string? name)
    {
        if (assets.Template(name) is not { } avatar || assets.Template(displayer)?.Get<ConversationDisplayerScript>() is not { } stage)
        {
            Report.Error($"A conversation has no avatar {name}");
            return;
        }

        (avatarName, shownIn) = (name, layout);
        stage.SceneObject.SetActive(true);
        avatar.Transform.LocalPosition = Stage;
        avatar.Transform.SetParent(stage.AvatarPosition, keepWorldPlacement: false);
        var number = App.Layers.Number(layer);
        avatar.SetLayer(number, includeChildren: true);
        if (avatar.GetInChildren<Camera>(includeInactive: true) is { } camera)
        {
            camera.Aspect = 1f;
            camera.Mask = 1 << number;
            camera.Target = stage.Texture;
            camera.Enabled = true;
        }

        avatar.SetActive(true);

        if (layout.GetComponentByName<UIBase>(container) is not { } place)
            return;

        place.SceneObject.SetActive(true);
        if (place.SceneObject.GetInChildren<RawImage>() is { } picture)
            (picture.Texture, picture.UVArea) = (stage.Texture, uvArea);
    }
}
