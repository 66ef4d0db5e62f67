using Zephra.Account;

namespace Vyx2.Rooms;

/// <summary>Asks a grown-up without an e-mail address now and then to enter one.</summary>
public sealed class InitialRegisterEmailHandler(bool isFirstTimeLogin) : InitialPopupHandlerBase
{
    public override async Task<bool> ShouldShow(CancellationToken cancellationToken) =>
        !isFirstTimeLogin && !RegisterEmailHelper.WasAskedLately && await RegisterEmailHelper.CanRegisterEmail();

    public override Task ShowPopupAsync(CancellationToken token) => CloseWith([RegisterEmailHelper.OpenRegisterEmailPopup()], token);
}
