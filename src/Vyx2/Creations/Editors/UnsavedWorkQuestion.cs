using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Asks a player who is leaving an editor whether to discard his changes.</summary>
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
}
