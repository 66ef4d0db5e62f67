/*
 * Answers the age question through IPrivacyController, which it looks up anew at each call.
 */
using Zephra.Privacy;

namespace Zephra.Startup;

public sealed class UserPermissionAdapter : IUserPermissionAdapter
{
    public Task<bool> IsUserUnderage(CancellationToken token) => ServiceLocator.GetInstance<IPrivacyController>().UserIsUnderage(token);
}
