/*
 * Keeps analytics words for purchases and upsells; UPSELL_PREFIX is UPSELL_ENTITY plus an
 * underscore.
 */
namespace Vyx2.Analytics;

public static class QuillfenActionConstants
{
    public const string PURCHASE = "purchase";
    public const string UPSELL_PREFIX = "upsell_vip_popup_";
    public const string UPSELL_ENTITY = "upsell_vip_popup";
}
