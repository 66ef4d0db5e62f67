/*
 * Membership choices for a news query, sent by member name.
 */
namespace Zephra.Hud;

public enum VipFilter
{
    All = 0,
    OnlyVips = 1,
    OnlyNonVips = 2,
}
