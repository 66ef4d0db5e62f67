using System.Numerics;
using Engine.Drawing;
using Engine.Skeletons;
using Engine.UI;
using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>The left or right character of a conversation. A camera draws him into a texture, which the layout displays.</summary>
internal sealed class ConversationSide(ConversationAssets assets, string displayer, string container, string layer, Rect uvArea)
{
    /// <summary>Where the characters stand. Far away, so that no other camera sees them.</summary>
    private static readonly Vector3 Stage = new(2000f, 0f, 0f);

    private UILoadable? shownIn;
    private string? avatarName;
    private string? animationName;

    /// <summary>Creates the left side. Characters are drawn for the right side, so the picture is mirrored here.</summary>
    public static ConversationSide Left(ConversationAssets assets) =>
        new(assets, ConversationConstants.ConversationDisplayerLeft, "AvatarLeftContainer", LayerNames.VYX2_GENERIC_1, new Rect(1f, 0f, -1f, 1f));

    public static ConversationSide Right(ConversationAssets assets) =>
        new(assets, ConversationConstants.ConversationDisplayerRight, "AvatarRightContainer", LayerNames.VYX2_GENERIC_2, new Rect(0f, 0f, 1f, 1f));

    /// <param name="layout">The layout that displays the character.</param>
    /// <param name="wanted">The character and animation of the present page. Missing values are taken from <paramref name="usual"/>.</param>
    /// <param name="usual">The character and animation of the whole conversation.</param>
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
