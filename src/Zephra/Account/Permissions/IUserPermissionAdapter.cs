/*
 * Lets callers ask whether the player is underage without depending on the privacy controller.
 */
namespace Zephra.Account;

public interface IUserPermissionAdapter
{
    Task<bool> IsUserUnderage(CancellationToken token);
}
