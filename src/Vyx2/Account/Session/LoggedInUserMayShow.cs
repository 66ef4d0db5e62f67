/*
 * Fulfilled while the account gate is open for showing a page.
 */
using Vyx2.Core;
using Zephra.Account;

namespace Vyx2.Account;

public sealed class LoggedInUserMayShow : RequirementBase
{
    public override bool IsFulfilled() => AccountGate.IsOpen(Wish.ShowPage);
}
