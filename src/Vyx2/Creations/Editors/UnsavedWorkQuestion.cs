using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Asks a player who is leaving an editor, or on his way into another one, what becomes of his unsaved work.</summary>
internal static class UnsavedWorkQuestion
{
    /// <summary>Returns false if the player wants to save first. That is the accept button, so that a hasty click never loses the work.</summary>
    /// <exception cref="OperationCanceledException">The player stays in the editor.</exception>
    public static async Task<bool> IsGivenUp(CancellationToken token) => !(await GenericPopupBuilder.Create()
        .WithHeader("VYX2_UGC_EXITWITHOUTSAVING_HEADER")
        .WithBody("VYX2_UGC_EXITWITHOUTSAVING_TEXT")
        .WithBackButton()
        .WithCloseOnOverlayClick()
        .Ask("VYX2_SAVE", "VYX2_EXIT", token) ?? throw new OperationCanceledException());

    /// <summary>
    /// Asks about work that has opened again by itself. All but one button leave it to its maker, since the next player may stand in it and not be able to
    /// read.
    /// </summary>
    /// <returns>False if it is thrown away.</returns>
    /// <exception cref="OperationCanceledException">The question has closed without an answer.</exception>
    public static async Task<bool> IsKept(CancellationToken token)
    {
        var isPutOff = false;
        var answer = await GenericPopupBuilder.Create()
            .WithHeader("VYX2_UGC_UNSAVED_KEEP_HEADER")
            .WithBody("VYX2_UGC_UNSAVED_KEEP_TEXT")
            .WithBackButton(_ => isPutOff = true)
            .Ask("VYX2_UGC_UNSAVED_KEEP", "VYX2_UGC_UNSAVED_THROW_AWAY", token);
        return answer ?? (isPutOff ? true : throw new OperationCanceledException());
    }

    /// <summary>Asks a player who begins something else whether he goes on with his unsaved work of the same kind, since only one can be kept.</summary>
    /// <param name="type">The kind of the work, one of <see cref="UGCTypeStrings"/>.</param>
    /// <returns>False if he throws it away.</returns>
    /// <exception cref="OperationCanceledException">The player does neither, and stays where he is.</exception>
    public static Task<bool> GoesOn(string type) => GoesOn(CreationKinds.Find(type)!.Studio!.UnfinishedKey, "VYX2_UGC_UNFINISHED_TEXT");

    /// <summary>Asks a player who has furnished his home on another machine since he began to do so here. Saving this would replace it.</summary>
    /// <returns>False if he throws this furnishing away.</returns>
    /// <exception cref="OperationCanceledException">The player does neither.</exception>
    public static Task<bool> ReplacesHome() => GoesOn("VYX2_HOME_FURNISHED_ELSEWHERE", "VYX2_HOME_FURNISHED_ELSEWHERE_TEXT");

    private static async Task<bool> GoesOn(string header, string body) => await GenericPopupBuilder.Create()
        .WithHeader(header)
        .WithBody(body)
        .WithCustomCornerDecoStyle("deco_question")
        .WithBackButton()
        .WithCloseOnOverlayClick()
        .Ask("VYX2_UGC_UNFINISHED_GO_ON", "VYX2_UGC_UNSAVED_THROW_AWAY", DataModels.Get<UserSession>().CancellationToken) ?? throw new OperationCanceledException();
}
