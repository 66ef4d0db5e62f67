namespace Zephra.UI;

/// <summary>Recognises error popups by their headers, so that they do not get the usual cheerful decoration.</summary>
internal static class BadNews
{
    private static readonly HashSet<string> Headers = ["ZEP_ERROR_TITLE", "VYXMOBILE_ERROR", "VYX2_SOMETHINGWENTWRONG"];

    /// <summary>The style of the popup's corner decoration; null for the usual one.</summary>
    public static string? DecorationOf(string? headerKey) => headerKey is not null && Headers.Contains(headerKey) ? "deco_oops" : null;
}
