/*
 * Signals that a guest tried to claim, either found by ThrowUnlessRegistered before the request is
 * sent or reported by the backend in its answer.
 */
using Zephra.Account;

namespace Zephra.Rewards;

public sealed class UserNotRegisteredServiceException(string error, string caller) : ServiceException($"{caller} failed with error message: {error}")
{
    internal static async Task ThrowUnlessRegistered(string caller, CancellationToken token)
    {
        if (!await ServiceLocator.GetInstance<IPrivacyController>().UserCompletedRegistration(token))
            throw new UserNotRegisteredServiceException("user not registered", caller);
    }
}
