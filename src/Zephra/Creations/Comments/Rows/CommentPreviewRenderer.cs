/*
 * Lets a ready-made UI element take the place of a comment in the list. The container starts
 * hidden; RenderModel hides the comment's own parts, shows the container and moves the element
 * into it.
 */
using Zephra.UI;

namespace Zephra.Creations;

/// <summary>Shows what the comments are about, above the oldest one.</summary>
public sealed class CommentPreviewRenderer : UserCommentRenderer
{
    private const string Written = "2f89f663-1d69-4d8a-9784-cd370f804944";
    private const string WhatItIsAbout = "f8898c55-f846-42b6-9c12-ce66bf5a7594";

    private ContainerUI customItemContainer = null!;

    public override void RenderModel()
    {
        // Any other model leaves the row as it was.
        if (Model is not UILoadable item)
            return;

        Part(Written).Visible = false;
        customItemContainer.Visible = true;
        item.RectTransform.SetParent(customItemContainer.RectTransform, keepWorldPlacement: false);
        item.RectTransform.FitToParent();
    }

    /// <summary>
    /// The container alone sets the height, since there is no comment text to measure.
    /// </summary>
    public override float GetHeight(float maxWidth) => customItemContainer.RectTransform.Height;

    protected override void SetupComponents()
    {
        base.SetupComponents();
        customItemContainer = Part<ContainerUI>(WhatItIsAbout);
        customItemContainer.Visible = false;
    }
}
