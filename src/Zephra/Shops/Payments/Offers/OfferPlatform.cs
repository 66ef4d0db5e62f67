namespace Zephra.Shops;

/// <summary>The service's names for the platforms on which offers are sold.</summary>
public static class OfferPlatform
{
    public const string GLOBAL = "Global";
    public const string WEB = "Web";
    public const string APPLE = "Apple";
    public const string GOOGLE = "Google";

    public static string Current => Platform.OSName switch
    {
        "ios" => APPLE,
        "android" => GOOGLE,
        _ => WEB,
    };
}
