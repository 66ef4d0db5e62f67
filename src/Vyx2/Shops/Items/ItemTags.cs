/*
 * Names the tag ids that are compared with the tags of an item, so a changed value silently
 * changes which items match. VYXItemRelation consults them for free and VIP status, and
 * VYXManagedContentFactory picks the class of an item by tag.
 */
namespace Vyx2.Shops;

/// <summary>The ids of the tags that the game's rules ask for.</summary>
public static class ItemTags
{
    public const string Free = "168";
    public const string Ungiftable = "533";
    /// <summary>
    /// Decides IsVIP only when the listing gives no answer, as for an item without a listing.
    /// </summary>
    public const string Vip = "174";
    public const string Diamond = "173";
    public const string Boy = "60";
    public const string Girl = "61";

    public const string Clothes = "153";
    public const string Beauty = "154";
    public const string SkinColor = "64";
    public const string NailColor = "383";
    public const string Hair = "54";
    public const string Eyes = "146";
    public const string Brows = "147";
    public const string Jaw = "145";
    public const string Nose = "143";
    public const string Mouth = "144";

    public const string Mood = "62";
    public const string Emote = "63";
    public const string Carriable = "191";
    public const string Pet = "185";
    public const string Home = "73";
    public const string Moving = "614";
    public const string Music = "192";

    public const string Background = "152";
    public const string Sticker = "151";
    public const string Effect = "331";
    /// <summary>
    /// Precedes Widget in the factory's list, so an item tagged both 606 and 585 becomes a
    /// WidgetTextItemRelation.
    /// </summary>
    public const string TextWidget = "606";
    public const string ClearWidget = "612";
    public const string Widget = "585";
    public const string Emoji = "167";
    public const string Shape = "170";
    public const string Text = "165";
}
