/*
 * Keeps the words as constants, so that callers spell them alike. All values are in lower case,
 * which is also the form that QuillfenEntityActionHandler gives to its texts. Members that start
 * with prefix_ or postfix_ are pieces to be joined to other text, while the others are complete
 * words equal to their own names.
 */
namespace Vyx2.Analytics;

/// <summary>Words for actions and places in analytics events.</summary>
public static class QuillfenFeatureConstants
{
    public const string content = "content";
    public const string open = "open";
    public const string close = "close";
    public const string edit = "edit";
    public const string create = "create";
    public const string save = "save";
    public const string export = "export";
    public const string looks = "looks";
    public const string like = "like";
    public const string gift = "gift";
    public const string claim = "claim";
    public const string complete = "complete";
    public const string click = "click";
    public const string inactive = "inactive";
    public const string send = "send";
    public const string receive = "receive";
    public const string comment = "comment";
    public const string exit = "exit";
    /// <summary>
    /// Brings its own underscore, so looks + postfix_selected gives "looks_selected".
    /// </summary>
    public const string postfix_selected = "_selected";
    public const string vip = "vip";
    public const string prefix_vyx2 = "vyx2-";
    public const string prefix_shop = "shop:";
    /// <summary>
    /// Has a separator at both ends and can therefore follow another piece: prefix_shop + "a" +
    /// prefix_item + "b" gives "shop:a_item:b".
    /// </summary>
    public const string prefix_item = "_item:";
    /// <summary>
    /// Does not begin with prefix_shop, so a StartsWith test for "shop:" does not match it.
    /// </summary>
    public const string prefix_basket_shop = "basket_shop:";
    public const string reward_center_claim_vip = "reward_center_claim_vip";
    public const string only_vip_daily_bonus = "only_vip_daily_bonus";
    public const string only_vip_daily_gift_popup = "only_vip_daily_gift_popup";
    public const string vip_button_activity_bar = "vip_button_activity_bar";
    public const string billboard_click = "billboard_click";
    public const string my_home_own_profile = "my_home_own_profile";
    public const string my_home_other_profile = "my_home_other_profile";
    public const string movies = "movies";
    public const string editor = "editor";
    public const string movies_editor = "movies_editor";
    public const string looks_editor = "looks_editor";
    public const string view = "view";
    public const string browse = "browse";
    public const string status_editor = "status_editor";
    public const string try_logout = "try_logout";
    public const string intro_quest = "intro_quest";
}
