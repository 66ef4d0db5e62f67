/*
 * Lets callers ask about the user's age without knowing the privacy code.
 */
namespace Zephra.Startup;

public interface IUserPermissionAdapter
{
    Task<bool> IsUserUnderage(CancellationToken token);
}
