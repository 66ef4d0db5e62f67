using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Asks a player who is leaving an editor whether he wants to lose his changes.</summary>
internal static class UnsavedWorkQuestion
{
    /// <summary>False for a player who wants to save first. The button that leads on everywhere else must not be the one that throws the work away.</summary>
    /// <exception cref="OperationCanceledException">He stays in the editor.</exception>
    public static async Task<bool> IsGivenUp(CancellationToken token) => !(await GenericPopupBuilder.Create()
        .WithHeader("VYX2_UGC_EXITWITHOUTSAVING_HEADER")
        .WithBody("VYX2_UGC_EXITWITHOUTSAVING_TEXT")
        .WithBackButton()
        .WithCloseOnOverlayClick()
        .Ask("VYX2_SAVE", "VYX2_EXIT", token) ?? throw new OperationCanceledException());
}
