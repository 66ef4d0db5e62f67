using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Asks a player who leaves a dressing screen without saving whether he keeps on the things of his own that he has put on.</summary>
public static class KeepOnQuestion
{
    /// <returns>Whether he keeps them on; null if he stays.</returns>
    public static Task<bool?> Ask(CancellationToken token) => GenericPopupBuilder.Create()
        .WithHeader("VYX2_WARDROBE_KEEP_TITLE")
        .WithBody("VYX2_WARDROBE_KEEP")
        .WithCustomCornerDecoStyle("deco_question")
        .WithBackButton()
        .WithCloseOnOverlayClick()
        .Ask("VYX2_WARDROBE_KEEP_YES", "VYX2_WARDROBE_KEEP_NO", token);
}
