/*
 * Fulfilled while the account gate is open for writing a status.
 */
using Vyx2.Core;
using Zephra.Account;

namespace Vyx2.Account;

public sealed class LoggedInUserMayWrite : RequirementBase
{
    public override bool IsFulfilled() => AccountGate.IsOpen(Wish.Status);
}
