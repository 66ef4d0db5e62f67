namespace Zephra.UI;

/// <summary>Knows popups that apologise by their headers, so that no smile brings bad news.</summary>
internal static class BadNews
{
    private static readonly HashSet<string> Headers = ["ZEP_ERROR_TITLE", "VYXMOBILE_ERROR", "VYX2_SOMETHINGWENTWRONG"];

    /// <summary>The style of the popup's corner; null for the usual one.</summary>
    public static string? Deco(string? headerKey) => headerKey is not null && Headers.Contains(headerKey) ? "deco_oops" : null;
}
