/*
 * Picks a list row's renderer: CommentPreviewRenderer for a UILoadable, UserCommentRenderer for
 * everything else.
 */
using Zephra.UI;

namespace Zephra.Creations;

public sealed class UserCommentRendererFactory : IItemListFactoryRendererBase
{
    public Type GetRendererTypeBasedOnModel(object model) => model is UILoadable ? typeof(CommentPreviewRenderer) : typeof(UserCommentRenderer);
}
