/*
 * Holds the fixed strings for greetings and turns a greeting type into a display name or an icon
 * key. The two dictionaries lead from the type to a localization key, one for the singular and one
 * for the plural. A type that is missing from the first still gets a name from NameOf, whereas
 * SpecialGreetingRenderer reports an error if it needs a plural that is missing.
 */
namespace Vyx2.Social;

/// <summary>The localization and asset keys for greetings. The list of available greetings comes from the server.</summary>
public static class GreetingConstants
{
    /// <summary>
    /// Also a key of TypesLocales, whose lookup is case-sensitive, so a changed value no longer
    /// finds the translation for the old type.
    /// </summary>
    public const string AUTOGRAPH = "Autograph";
    public const string AUTOGRAPH_RECEIVED = "AutographReceived";
    public const string LOVE_O_GRAPHS_RECEIVED = "Love-o-graphsReceived";
    public const string SPECIAL_GREETING_RECEIVED = "SpecialGreetingReceived";
    /// <summary>
    /// AvatarEffectsController loads the effect definitions of the greeting types under this key.
    /// </summary>
    public const string GREETINGS_EFFECTS_CONFIG_KEY = "greetings_effects_config";

    public const string YouGot = "VYX2_SPECIAL_GREETING_YOU_GOT";
    public const string VipCanSpecialMinutes = "VYX2_SPECIAL_GREETING_VIPS_CAN";
    public const string VipCanSpecialHours = "VYX2_SPECIAL_GREETING_VIPS_CAN_HOURS";
    public const string VipCanAutograph = "VYX2_AUTOGRAPHS_VIPBENEFITS";
    public const string Notification = "VYX2_SPECIAL_GREETING_NOTIFICATION";
    public const string AutographNotification = "VYX2_AUTOGRAPH_YOUGOT";
    public const string GiveBack = "VYX2_SPECIAL_GREETING_GIVE_BACK";
    public const string AutographGiveBack = "VYX2_AUTOGRAPH_GIVE";

    public static readonly IReadOnlyDictionary<string, string> TypesLocales = new Dictionary<string, string>
    {
        [AUTOGRAPH] = "VYX2_AUTOGRAPH",
        ["StarGreeting"] = "VYX2_SPECIAL_GREETING_STAR",
        ["LoveGreeting"] = "VYX2_SPECIAL_GREETING_LOVE",
        ["RainbowGreeting"] = "VYX2_SPECIAL_GREETING_RAINBOW",
        ["PartyGreeting"] = "VYX2_SPECIAL_GREETING_PARTY",
        ["SuperStarGreeting"] = "VYX2_SPECIAL_GREETING_SUPERSTAR",
    };

    /// <summary>
    /// Has no entry for AUTOGRAPH, so a type that TypesLocales knows can be missing here; look it
    /// up with TryGetValue.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, string> TypeLocalesPlural = new Dictionary<string, string>
    {
        ["StarGreeting"] = "VYX2_SPECIAL_GREETING_STAR_PLURAL",
        ["LoveGreeting"] = "VYX2_SPECIAL_GREETING_LOVE_PLURAL",
        ["RainbowGreeting"] = "VYX2_SPECIAL_GREETING_RAINBOW_PLURAL",
        ["PartyGreeting"] = "VYX2_SPECIAL_GREETING_PARTY_PLURAL",
        ["SuperStarGreeting"] = "VYX2_SPECIAL_GREETING_SUPERSTAR_PLURAL",
    };

    /// <summary>Returns a greeting's name in the player's language. For an unknown type it is derived from the id.</summary>
    public static string NameOf(string type) =>
        TypesLocales.TryGetValue(type, out var key) ? Managers.LocalizationManager.Translate(key) : FormattingUtility.AddSpaceBeforeCapitalLetter(type);

    /// <summary>
    /// "StarGreeting" becomes "StarGreeting_Icon", so the icon asset of a new type has to follow
    /// this pattern.
    /// </summary>
    public static string IconOf(string type) => type + "_Icon";
}
