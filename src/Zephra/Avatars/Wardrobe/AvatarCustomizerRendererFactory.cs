/*
 * Chooses the same cell type for every model, without inspecting it.
 */
using Zephra.UI;

namespace Zephra.Avatars;

public sealed class AvatarCustomizerRendererFactory : IItemListFactoryRendererBase
{
    public Type GetRendererTypeBasedOnModel(object model) => typeof(AvatarInstanceItemRenderer);
}
