/*
 * Passes the question on to the privacy controller, which it looks up at each call instead of
 * keeping it.
 */
namespace Zephra.Account;

public sealed class UserPermissionAdapter : IUserPermissionAdapter
{
    public Task<bool> IsUserUnderage(CancellationToken token) => ServiceLocator.GetInstance<IPrivacyController>().UserIsUnderage(token);
}
