using Zephra.UI;

namespace Vyx2.Avatars;

/// <summary>Asks a player who leaves a dressing screen without saving whether he keeps on the things of his own that he has put on.</summary>
public static class KeepOnQuestion
{
    private static readonly StaticState<bool> IsOpen = new(() => false);

    /// <summary>Lets a player leave. If he keeps the outfit on, it is saved first; otherwise he is as he came. The screen stays open.</summary>
    /// <returns>False if he stays, also because the outfit was not saved.</returns>
    public static async Task<bool> MayLeave(RenderedAvatarPreview preview, Func<bool> hasOwnThingsPutOn, Func<Task<bool>> save, Action changeBack, CancellationToken token)
    {
        await WardrobeController.LetPurchasesEnd(token);
        var isAsked = hasOwnThingsPutOn();
        if (isAsked)
        {
            if (await Ask(token) is not { } keeps)
                return false;
            if (keeps)
                return await save();
        }

        await Controllers.Get<AvatarSavingController>().UndoFailedSave(preview, changeBack);
        if (isAsked)
            changeBack();
        return true;
    }

    /// <returns>Whether he keeps them on; null if he stays, or if he is being asked already, as after a double click.</returns>
    private static async Task<bool?> Ask(CancellationToken token)
    {
        if (IsOpen.Value)
            return null;

        IsOpen.Value = true;
        try
        {
            return await GenericPopupBuilder.Create()
                .WithHeader("VYX2_WARDROBE_KEEP_TITLE")
                .WithBody("VYX2_WARDROBE_KEEP")
                .WithCustomCornerDecoStyle("deco_question")
                .WithBackButton()
                .WithCloseOnOverlayClick()
                .Ask("VYX2_WARDROBE_KEEP_YES", "VYX2_WARDROBE_KEEP_NO", token);
        }
        finally
        {
            IsOpen.Value = false;
        }
    }
}
