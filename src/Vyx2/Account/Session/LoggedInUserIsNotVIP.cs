/*
 * A missing profile fulfils this too, because null differs from true.
 */
using Vyx2.Core;

namespace Vyx2.Account;

public sealed class LoggedInUserIsNotVIP : RequirementBase
{
    public override bool IsFulfilled() => Current.Profile?.IsMember != true;
}
